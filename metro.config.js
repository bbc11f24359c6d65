const { getDefaultConfig } = require('expo/metro-config');

const publicEnvKeys = require('./packages/constants/public-env-keys.json');

const config = getDefaultConfig(__dirname);

// The web build carries the settings within a transformed file; a cached one must not outlive a change of them.
config.cacheVersion = JSON.stringify(publicEnvKeys.map((key) => process.env[key] ?? ''));

module.exports = config;
