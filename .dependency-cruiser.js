const KIT = '^src/components/design-system/';
const LAYERS = ['^src/routes', '^src/components', '^src/hooks', '^src/stores', '^src/lib', '^packages'];

/** Imports point one way: routes → components → hooks → stores → lib → packages. */
const upward = LAYERS.slice(1).map((layer, index) => ({
  name: `${layer.replace(/^\^(src\/)?/, '')}-imports-upward`,
  comment: 'Imports point one way: routes → components → hooks → stores → lib → packages.',
  severity: 'error',
  from: { path: layer, pathNot: '\\.test\\.tsx?$' },
  to: { path: LAYERS.slice(0, index + 1) },
}));

module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    ...upward,
    {
      name: 'subfolders-are-private',
      comment: "Only the files at the top of a feature are for others. The kit's folders are open to all.",
      severity: 'error',
      from: { path: '^src/(components/[^/]+|[^/]+)/' },
      to: { path: '^src/components/[^/]+/[^/]+/', pathNot: ['^src/$1/', KIT] },
    },
    {
      name: 'kit-knows-no-feature',
      comment: "Its examples and its list of contents show the features' cards too.",
      severity: 'error',
      from: { path: KIT, pathNot: [`${KIT}examples/`, `${KIT}index\\.ts$`] },
      to: { path: '^src/components/', pathNot: KIT },
    },
    {
      name: 'app-knows-no-backend',
      severity: 'error',
      from: { path: '^(src|packages)', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^(dev-backend|e2e|scripts|src/testing)' },
    },
    {
      name: 'no-unresolvable',
      severity: 'error',
      from: {},
      to: { couldNotResolve: true, pathNot: '\\.(ttf|png|json)$' },
    },
    {
      name: 'packages-are-plain-typescript',
      comment: 'One exception: the file that reads the build settings of the running app.',
      severity: 'error',
      from: {
        path: '^packages',
        pathNot: ['\\.test\\.tsx?$', '^packages/constants/environment\\.native\\.ts$'],
      },
      to: { path: 'node_modules/(react-native|expo)(/|-)' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^(dist|\\.expo)' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types', 'react-native'],
      extensions: ['.ts', '.tsx', '.js', '.jsx', '.mjs', '.cjs', '.json', '.d.ts'],
      mainFields: ['module', 'main', 'types', 'typings'],
    },
  },
};
