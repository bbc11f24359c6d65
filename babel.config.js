module.exports = function (api) {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Metro knows import(); Jest's CommonJS doesn't.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
