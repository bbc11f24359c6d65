/*
 * Both systems' bundles take most of their files alike. With a folder in `SHARED_TRANSFORMS` the second one finds there
 * what the first has had transformed, unless the file asks for its system.
 */
const { createHash } = require('node:crypto');
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const { transform } = require('@expo/metro-config/build/transform-worker/transform-worker');

const ASKS_FOR_SYSTEM = /Platform|EXPO_OS/;

exports.transform = async (config, root, file, source, options) => {
  const folder = process.env.SHARED_TRANSFORMS;
  if (!folder || options.type === 'asset' || ASKS_FOR_SYSTEM.test(source))
    return transform(config, root, file, source, options);
  const shared = path.join(folder, createHash('sha1').update(file).update(source).digest('hex'));
  if (existsSync(shared)) return JSON.parse(readFileSync(shared, 'utf8'));
  const result = await transform(config, root, file, source, options);
  writeFileSync(shared, JSON.stringify(result));
  return result;
};
