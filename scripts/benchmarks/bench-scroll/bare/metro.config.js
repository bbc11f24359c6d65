const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const libraries = path.join(__dirname, '../../../../node_modules');
const config = getDefaultConfig(__dirname);
config.watchFolders = [libraries];
config.resolver.nodeModulesPaths = [libraries];

module.exports = config;
