const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const app = require('../../../../metro.config');
const { splitExport } = require('../../../web-build/start-code');

const libraries = path.join(__dirname, '../../../../node_modules');
const config = getDefaultConfig(__dirname);
config.watchFolders = [libraries];
config.resolver.nodeModulesPaths = [libraries];

// The bare page is built as the app is, so that the comparison is fair.
config.cacheVersion = app.cacheVersion;
config.transformer.getTransformOptions = app.transformer.getTransformOptions;
config.transformer.minifierPath = app.transformer.minifierPath;
config.resolver.resolveRequest = app.resolver.resolveRequest;
splitExport(config, /^src\/app\/(?!.*profile)/);

module.exports = config;
