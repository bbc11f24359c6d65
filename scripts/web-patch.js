/**
 * For Babel: a patch to the styles of a browser. Their library compiles every style that a module defines as the module
 * runs, and adds its rules to the page. Here that waits until something is drawn with the style, which few are at the
 * start.
 */

/** With another version, read the file again, and see whether the library has learned this by itself. */
const PATCHED_VERSION = '0.21.4';

const REPLACEMENTS = [
  ['compiledStyles = compileAndInsertAtomic(styleObj);', 'compiledStyles = LATER;'],
  [
    'var compiledStyle = staticStyleMap.get(style);',
    `var compiledStyle = staticStyleMap.get(style);
      if (compiledStyle === LATER) staticStyleMap.set(style, (compiledStyle = compileAndInsertAtomic(style)));`,
  ],
  ['var staticStyleMap = new WeakMap();', 'var staticStyleMap = new WeakMap(); var LATER = {};'],
];

module.exports = () => ({
  parserOverride(code, options, parse) {
    const file = (options.sourceFileName ?? '').replaceAll('\\', '/');
    if (!file.endsWith('react-native-web/dist/exports/StyleSheet/index.js')) return undefined;
    const { version } = require('react-native-web/package.json');
    if (version !== PATCHED_VERSION || !REPLACEMENTS.every(([piece]) => code.split(piece).length === 2))
      throw new Error(`scripts/style-patch.js belongs to react-native-web ${PATCHED_VERSION}.`);
    const patched = REPLACEMENTS.reduce((text, [piece, other]) => text.replace(piece, other), code);
    return parse(patched, options);
  },
});
