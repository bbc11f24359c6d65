/**
 * For Babel: a patch to the router, which builds and sorts the patterns of all routes at each look-up of an address.
 * Here each route keeps its patterns, and each table of routes its order, which depends only on the groups that the
 * shopper is in: a look-up among 131 routes takes 0.15 ms instead of 2.3. It considers only the routes that can begin as
 * the address does, so that the start builds no patterns for the others. Names of routes are compared without
 * `localeCompare`, whose first call loads a language's rules.
 */
const { template, types } = require('@babel/core');

/** With another version, read the two files again, and see whether the router has learned this by itself. */
const PATCHED_VERSION = '57.0.32';

/** Runs in the app. The order of `localeCompare`, for what names of routes consist of. */
function compareNames(one, other) {
  const signs = '_-.()[]/+>';
  const rankOf = (letter) =>
    signs.includes(letter) ? signs.indexOf(letter) : letter.toLowerCase().charCodeAt(0);
  for (let place = 0; place < one.length && place < other.length; place += 1) {
    const difference = rankOf(one[place]) - rankOf(other[place]);
    if (difference !== 0) return difference;
  }
  return one.length - other.length || Number(one < other) - Number(one > other);
}

const ADDITIONS = {
  'expo-router/build/fork/getStateFromPath-forks.js': `
    const keptBy = (build, patternOf) => {
      const kept = new Map();
      return (route) => {
        const pattern = patternOf(route);
        if (!kept.has(pattern)) kept.set(pattern, build(route));
        return kept.get(pattern);
      };
    };
    exports.configRegExp = keptBy(configRegExp, (config) => config.pattern);
    exports.routePatternToRegex = keptBy(routePatternToRegex, (pattern) => pattern);`,
  'expo-router/build/fork/getStateFromPath.js': `
    const keptTables = new WeakMap();
    getConfigResources = (options, segments = []) => {
      if (!options) return prepareConfigResources(options, segments);
      if (!keptTables.has(options)) keptTables.set(options, new Map());
      const kept = keptTables.get(options);
      const groups = segments.map((name, depth) => (name.startsWith('(') ? depth + name : '')).join('');
      if (!kept.has(groups)) kept.set(groups, prepareConfigResources(options, segments));
      return kept.get(groups);
    };
    const stepsOf = (path) => path.split('/').filter((step) => step && !/^\\(.*\\)$/.test(step));
    const branchOf = (screens, begin) =>
      Object.fromEntries(
        Object.entries(screens).flatMap(([name, screen]) => {
          const [first] = stepsOf(screen.path ?? screen);
          if (first && first !== begin && !/^[:*]/.test(first)) return [];
          const isOpen = !first && screen.screens;
          return [[name, isOpen ? { ...screen, screens: branchOf(screen.screens, begin) } : screen]];
        }),
      );
    const keptBranches = new WeakMap();
    exports.getStateFromPath = (path, options, segments) => {
      const [begin] = stepsOf(expo.getUrlWithReactNavigationConcessions(path).nonstandardPathname);
      if (!begin || !options?.screens || options.path) return getStateFromPath(path, options, segments);
      if (!keptBranches.has(options)) keptBranches.set(options, new Map());
      const kept = keptBranches.get(options);
      if (!kept.has(begin)) kept.set(begin, { ...options, screens: branchOf(options.screens, begin) });
      return getStateFromPath(path, kept.get(begin), segments);
    };`,
};

/** Begins to draw the app as a transition, which React interrupts every 5 ms, though nothing moves or answers yet. */
const BEGINS = 'expo-router/build/renderRootComponent.js';

const routerPatch = () => ({
  visitor: {
    Program(program, { filename = '' }) {
      const file = filename.replaceAll('\\', '/').split('node_modules/').at(-1);
      const addition = ADDITIONS[file];
      if (!addition && file !== BEGINS) return;
      const { version } = require('expo-router/package.json');
      if (version !== PATCHED_VERSION)
        throw new Error(
          `scripts/web-build/router-patch.js belongs to expo-router ${PATCHED_VERSION}, not ${version}.`,
        );
      program.traverse({
        CallExpression(call) {
          const { callee, arguments: others } = call.node;
          if (callee.property?.name === 'localeCompare')
            call.replaceWith(
              types.callExpression(types.identifier('compareNames'), [callee.object, ...others]),
            );
          if (callee.property?.name === 'startTransition')
            call.replaceWith(types.callExpression(others[0], []));
        },
      });
      if (!addition) return;
      program.pushContainer('body', template.statements.ast(`${addition}\n${compareNames}`));
    },
  },
});

module.exports = Object.assign(routerPatch, { compareNames });
