/**
 * Metro's minifier, with the same short names in every module. Left alone it picks them by the letters of each,
 * and a script of many modules then packs much worse.
 */
const minify = require('metro-minify-terser');

const LETTERS = 'tnosulcfphvybwSCxkETPIROAMLDjN_FBVUHWzGqKYXJQZ$';

const nameOf = (count) =>
  LETTERS[count % LETTERS.length] +
  (count < LETTERS.length ? '' : nameOf(Math.floor(count / LETTERS.length) - 1));

module.exports = ({ config, ...module }) =>
  minify({ ...module, config: { ...config, mangle: { ...config.mangle, nth_identifier: { get: nameOf } } } });
