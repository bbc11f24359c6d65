module.exports = function (api) {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    // In a browser a worklet is a plain function, and needs no copy of its source text for another engine.
    plugins: isWeb
      ? [['react-native-worklets/plugin', { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]]
      : [],
    // Metro knows import(); Jest's CommonJS doesn't.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
