module.exports = function (api) {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  const isExport = api.caller((caller) => caller?.isDev === false);
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: [
      './scripts/web-build/router-patch',
      './scripts/web-build/list-patch',
      isWeb && './scripts/web-build/web-patch',
      isWeb && isExport && './scripts/web-build/direct-imports',
      // In a browser a worklet is a plain function, and needs no copy of its source text for another engine.
      isWeb && [
        'react-native-worklets/plugin',
        { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
      ],
    ].filter(Boolean),
    // Metro knows import(); Jest's CommonJS doesn't.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
