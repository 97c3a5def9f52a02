module.exports = (api) => {
  const test = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // As in the app (metro.config.js), a test that takes one rule from an area's index.ts does not run the whole area.
    overrides: test
      ? [
          {
            test: /src\/features\/.*index\.ts$/,
            presets: [['babel-preset-expo', { lazyImports: () => true }]],
          },
        ]
      : [],
  };
};
