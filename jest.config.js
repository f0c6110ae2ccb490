// Jest config: the app's tests use React Native's mocks, the server's and scripts' don't. The time zone isn't
// UTC, so that time zone bugs show on every machine.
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
  '@shopify',
  'fast-png',
  'iobuffer',
].join('|');

const everywhere = {
  modulePathIgnorePatterns: ['<rootDir>/build/', '<rootDir>/dist/'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
};

module.exports = {
  // Only for a test that hangs: beside builds and browsers, a sound one can take many seconds.
  testTimeout: 180_000,
  // On a busy machine, the operating system needs longer than half a second to free a worker's memory.
  workerGracefulExitTimeout: 10_000,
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
      testMatch: ['<rootDir>/{phones,scripts,server}/**/*.test.ts'],
    },
  ],
};
