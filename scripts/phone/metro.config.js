// The project's own bundle, in which the script itself moves what is animated: the native side is not there.
const path = require('node:path');

const config = require('../../metro.config');

const STAND_INS = {
  'common/constants': { './platform': 'animation-platform.js' },
  ReanimatedModule: { './reanimatedModuleInstance': 'animation-module.js' },
};

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const [, library, folder] =
    /node_modules\/react-native-(worklets|reanimated)\/src\/(?:(.+)\/)?/.exec(
      context.originModulePath.replaceAll(path.sep, '/'),
    ) ?? [];
  if (library === 'worklets' && name.startsWith('.'))
    return resolveRequest({ ...context, preferNativePlatform: false }, name, platform);
  const standIn = library === 'reanimated' && STAND_INS[folder]?.[name];
  if (standIn) return { type: 'sourceFile', filePath: path.join(__dirname, standIn) };
  return resolveRequest(context, name, platform);
};

/** Modules are known by their files, so that a start can tell what it has run. */
config.serializer.createModuleIdFactory = () => (file) =>
  path.relative(config.projectRoot, file).replaceAll(path.sep, '/');

config.transformerPath = require.resolve('./transform');

module.exports = config;
