// Days and hours are those of the app's users, wherever the tests run.
process.env.TZ = 'Europe/Madrid';

module.exports = {
  preset: 'jest-expo',
  // Only a test that hangs runs out of time, however busy the machine.
  testTimeout: 180_000,
  testMatch: ['<rootDir>/{src,fake-api,scripts}/**/*.test.{ts,tsx}'],
  setupFiles: ['<rootDir>/scripts/jestBrowser.js'],
  moduleNameMapper: {
    // The phone's storages and its network need the phone: tests have those of a browser.
    '^@/shared/native-safe/(key-value|secure-store|legacy-storage|network)$':
      '<rootDir>/src/shared/native-safe/$1/index.web.ts',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
  },
  transform: { '\\.tflite$': 'jest-expo/src/preset/assetFileTransformer.js' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|expo-.*|@expo/.*|react-native-.*|@shopify/.*|@noble/.*|valibot|standard-navigation))',
  ],
};
