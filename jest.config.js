// Days and hours are those of the app's users, wherever the tests run.
process.env.TZ = 'Europe/Madrid';

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{src,fake-api,scripts}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^@assets/(.*)$': '<rootDir>/assets/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|expo-.*|@expo/.*|react-native-.*|@shopify/.*|@noble/.*|valibot))',
  ],
};
