// Unit tests run in Node.js: the app's with the toolkit's test doubles, the server's and the scripts' without.
// Where most people live it isn't UTC: a mistake with time zones must show everywhere.
process.env.TZ = 'America/Halifax';

const packagesToTransform = [
  '(jest-)?react-native(-[^/]+)?',
  '@react-native(-community)?',
  '@react-navigation',
  'expo(-[^/]+)?',
  '@expo',
  'immer',
  '@reduxjs',
  'react-redux',
  'fast-png',
  'iobuffer',
].join('|');

const everywhere = {
  modulePathIgnorePatterns: ['<rootDir>/build/', '<rootDir>/dist/'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
};

module.exports = {
  // Only for a test that hangs: beside builds and browsers, a sound one can take many seconds.
  testTimeout: 60_000,
  projects: [
    {
      ...everywhere,
      displayName: 'app',
      preset: 'jest-expo',
      setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest.setup.ts'],
      setupFilesAfterEnv: ['<rootDir>/jest.afterEnv.ts'],
      // A folder's 'index.fake.ts' stands in for what only a phone or a browser has.
      moduleFileExtensions: ['fake.ts', 'fake.tsx', 'ts', 'tsx', 'js', 'jsx', 'json', 'node'],
      testMatch: ['<rootDir>/{app,catalogue,hmt,lib,platform,simulator}/**/*.test.{ts,tsx}'],
      transformIgnorePatterns: [`node_modules/(?!(${packagesToTransform})(/|$))`],
    },
    {
      ...everywhere,
      displayName: 'server',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{server,scripts}/**/*.test.ts'],
    },
  ],
};
