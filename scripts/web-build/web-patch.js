/** For Babel: patches to react-native-web, which draws the app in a browser. */

/** With another version, read these files again, and see whether the library has learned this by itself. */
const PATCHED_VERSION = '0.21.4';

/** By file: pieces of its text, and what takes their place. */
const REPLACEMENTS = {
  // It compiles every style that a module defines as the module runs, and adds its rules to the page. Here that waits
  // until something is drawn with the style, which few are at the start.
  'StyleSheet/index.js': [
    ['compiledStyles = compileAndInsertAtomic(styleObj);', 'compiledStyles = LATER;'],
    [
      'var compiledStyle = staticStyleMap.get(style);',
      `var compiledStyle = staticStyleMap.get(style);
      if (compiledStyle === LATER) staticStyleMap.set(style, (compiledStyle = compileAndInsertAtomic(style)));`,
    ],
    ['var staticStyleMap = new WeakMap();', 'var staticStyleMap = new WeakMap(); var LATER = {};'],
  ],
  // A closed dialog hands the focus back. The button may by now belong to another row, far from what is seen, and some
  // browsers scroll there.
  'Modal/ModalFocusTrap.js': [
    [
      'UIManager.focus(lastFocusedElementOutsideTrap);',
      'lastFocusedElementOutsideTrap.focus({ preventScroll: true });',
    ],
  ],
};

module.exports = () => ({
  parserOverride(code, options, parse) {
    const [, file] = (options.sourceFileName ?? '')
      .replaceAll('\\', '/')
      .split('/react-native-web/dist/exports/');
    if (!REPLACEMENTS[file]) return undefined;
    const { version } = require('react-native-web/package.json');
    if (version !== PATCHED_VERSION || !REPLACEMENTS[file].every(([piece]) => code.split(piece).length === 2))
      throw new Error(
        `scripts/web-build/web-patch.js belongs to react-native-web ${PATCHED_VERSION}: see ${file}.`,
      );
    const patched = REPLACEMENTS[file].reduce((text, [piece, other]) => text.replace(piece, other), code);
    return parse(patched, options);
  },
});
