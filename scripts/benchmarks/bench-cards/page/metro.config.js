const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const inApp = (name) => path.join(__dirname, '../../../..', name);
const config = getDefaultConfig(__dirname);
config.watchFolders = ['node_modules', 'src', 'packages', 'assets'].map(inApp);
config.resolver.nodeModulesPaths = [inApp('node_modules')];
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    name.replace(/^@\//, inApp('src/')).replace(/^@korvanta\//, inApp('packages/')),
    platform,
  );

module.exports = config;
