/**
 * For Babel, in the web export: imports from a library's front door go straight to the files that define the names.
 * Metro takes along all that lies behind a door, and a screen is to load no more than it uses.
 */
const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');

const { parseSync, types } = require('@babel/core');

const LIBRARIES = path.join(path.dirname(require.resolve('../../package.json')), 'node_modules');
const REANIMATED = 'react-native-reanimated/lib/module';
const WEB_EXPORTS = 'react-native-web/dist/exports';

/** Front doors that also run something needed at import. Only names that work without it are imported directly. */
const SINGLE_NAMES = {
  'react-native-gesture-handler': {
    GestureHandlerRootView: {
      file: 'react-native-gesture-handler/lib/module/components/GestureHandlerRootView',
      name: 'default',
    },
  },
  '@shopify/flash-list': { FlashList: { file: '@shopify/flash-list/dist/FlashList', name: 'FlashList' } },
};

const statementsByFile = new Map();

function statementsOf(file) {
  if (!statementsByFile.has(file)) {
    const source = readFileSync(path.join(LIBRARIES, file), 'utf8');
    statementsByFile.set(file, parseSync(source, { babelrc: false, configFile: false }).program.body);
  }
  return statementsByFile.get(file);
}

const beside = (file, other) => path.posix.join(path.posix.dirname(file), other);
const isDoor = (file) => /\/(index|Animated)\.js$/.test(file);

/** Where a name that this file offers is defined, and by what name. A path without an ending is Metro's to choose. */
function findDefinition(file, name) {
  if (!file.endsWith('.js')) return { file, name };
  const statements = statementsOf(file);
  for (const { type, source, specifiers, declaration } of statements) {
    if (type !== 'ExportNamedDeclaration') continue;
    if (declaration && name in types.getOuterBindingIdentifiers(declaration)) return { file, name };
    const offer = specifiers.find(({ exported }) => exported.name === name);
    if (!offer) continue;
    const goesOn =
      isDoor(file) && source?.value.startsWith('.') && offer.local && offer.local.name !== 'default';
    return goesOn ? findDefinition(beside(file, source.value), offer.local.name) : { file, name };
  }
  const passedOn = statements
    .filter(({ type }) => type === 'ExportAllDeclaration')
    .map(({ source }) => source.value);
  for (const other of passedOn.filter((address) => address.endsWith('.js'))) {
    const place = findDefinition(beside(file, other), name);
    if (place) return place;
  }
  return undefined;
}

const importOf = (local, { file, name }) =>
  types.importDeclaration([types.importSpecifier(local, types.identifier(name))], types.stringLiteral(file));

const valueUses = (specifier) =>
  specifier.scope
    .getBinding(specifier.node.local.name)
    ?.referencePaths.filter((use) => !use.parentPath.isTSQualifiedName() && !use.parentPath.isTSType()) ?? [];

/** The `View` of `Animated.View`; nothing where the whole object is used. */
function memberName({ node, parent }) {
  return parent.object === node && !parent.computed ? parent.property.name : undefined;
}

function requireFound(place, name, where) {
  if (place) return place;
  throw where.buildCodeFrameError(
    `"${name}" is no longer where scripts/web-build/direct-imports.js looks for it.`,
  );
}

/** `import Animated from …` becomes an object of the few members that the file uses. */
function importAnimated(specifier) {
  const names = [...new Set(valueUses(specifier).map(memberName))];
  if (names.length === 0 || names.includes(undefined)) return undefined;
  const members = names.map((name) => ({
    name,
    local: specifier.scope.generateUidIdentifier(name),
    place: requireFound(findDefinition(`${REANIMATED}/Animated.js`, name), name, specifier),
  }));
  const object = types.objectExpression(
    members.map(({ name, local }) => types.objectProperty(types.identifier(name), types.cloneNode(local))),
  );
  return [
    ...members.map(({ local, place }) => importOf(local, place)),
    types.variableDeclaration('const', [types.variableDeclarator(specifier.node.local, object)]),
  ];
}

/** The statements that take the place of one imported name; nothing where it stays as it is. */
function importDirectly(specifier, source, importer) {
  const { local, imported } = specifier.node;
  if (source === 'react-native-reanimated' && specifier.isImportDefaultSpecifier())
    return importAnimated(specifier);
  if (!imported || valueUses(specifier).length === 0) return undefined;
  const { name } = imported;

  if (source === 'react-native-reanimated') {
    return [importOf(local, requireFound(findDefinition(`${REANIMATED}/index.js`, name), name, specifier))];
  }
  // The library's own files go through its inner doors.
  if (importer.startsWith(REANIMATED) && source.startsWith('.') && isDoor(source)) {
    const place = findDefinition(beside(importer, source), name);
    return place && [importOf(local, place)];
  }
  const place = SINGLE_NAMES[source]?.[name];
  if (!place) return undefined;
  requireFound(existsSync(path.join(LIBRARIES, `${place.file}.js`)), name, specifier);
  return [importOf(local, place)];
}

function rewriteImport(statement, importer) {
  const direct = [];
  const rest = statement.get('specifiers').filter((specifier) => {
    const replacement = importDirectly(specifier, statement.node.source.value, importer);
    direct.push(...(replacement ?? []));
    return !replacement;
  });
  if (direct.length === 0) return [statement.node];
  statement.node.specifiers = rest.map(({ node }) => node);
  return rest.length > 0 ? [statement.node, ...direct] : direct;
}

/** `const native = require('react-native')`, as libraries in CommonJS have it. Expo sees to the `import` form. */
function rewriteRequire(statement) {
  const [{ id, init }, second] = statement.node.declarations;
  const isDoorRequired = init?.callee?.name === 'require' && init.arguments[0]?.value === 'react-native';
  const binding = isDoorRequired && !second && statement.scope.getBinding(id.name);
  if (!binding?.constant || !binding.referencePaths.every(memberName)) return [statement.node];
  for (const use of binding.referencePaths) {
    const file = `${WEB_EXPORTS}/${memberName(use).replace('unstable_', '')}`;
    const loaded = types.callExpression(types.identifier('require'), [types.stringLiteral(file)]);
    // What browsers lack has no file, and is undefined at the library's front door too.
    use.parent.object = existsSync(path.join(LIBRARIES, file)) ? loaded : types.objectExpression([]);
    use.parent.property = types.identifier('default');
  }
  return [];
}

/**
 * Reanimated marks its own functions for another engine, and each would get a list of all that it uses, which runs
 * those modules at once. In a browser they are plain functions; only of its easings is that list read.
 */
const UNMARK_WORKLETS = {
  Directive(directive) {
    if (directive.node.value.value === 'worklet') directive.remove();
  },
};

module.exports = () => ({
  visitor: {
    Program(program, { filename }) {
      const importer = path.relative(LIBRARIES, filename).replaceAll(path.sep, '/');
      if (importer.startsWith(REANIMATED) && importer !== `${REANIMATED}/Easing.js`)
        program.traverse(UNMARK_WORKLETS);
      const before = program.node.body;
      const after = program.get('body').flatMap((statement) => {
        if (statement.isImportDeclaration()) return rewriteImport(statement, importer);
        return statement.isVariableDeclaration() ? rewriteRequire(statement) : [statement.node];
      });
      if (after.length === before.length && after.every((node, index) => node === before[index])) return;
      program.node.body = after;
      program.scope.crawl();
    },
  },
});
