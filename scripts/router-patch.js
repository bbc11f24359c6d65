/**
 * For Babel: a patch to the router, which builds and sorts the patterns of all routes at each look-up of an address.
 * Here each route keeps its patterns, and each table of routes its order, which depends only on the groups that the
 * shopper is in: a look-up among 131 routes takes 0.15 ms instead of 2.3. Names of routes are compared without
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
    };`,
};

const routerPatch = () => ({
  visitor: {
    Program(program, { filename = '' }) {
      const addition = ADDITIONS[filename.replaceAll('\\', '/').split('node_modules/').at(-1)];
      if (!addition) return;
      const { version } = require('expo-router/package.json');
      if (version !== PATCHED_VERSION)
        throw new Error(`scripts/router-patch.js belongs to expo-router ${PATCHED_VERSION}, not ${version}.`);
      program.traverse({
        CallExpression(call) {
          const { callee, arguments: others } = call.node;
          if (callee.property?.name === 'localeCompare')
            call.replaceWith(
              types.callExpression(types.identifier('compareNames'), [callee.object, ...others]),
            );
        },
      });
      program.pushContainer('body', template.statements.ast(`${addition}\n${compareNames}`));
    },
  },
});

module.exports = Object.assign(routerPatch, { compareNames });
