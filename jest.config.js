// Unit tests run in Node.js. A folder's 'index.fake.ts' stands in for what only a phone or a browser has.
const packagesToTransform = [
  '(jest-)?react-native(-[^/]+)?',
  '@react-native(-community)?',
  '@react-navigation',
  'expo(-[^/]+)?',
  '@expo',
  'immer',
  '@reduxjs',
  'react-redux',
].join('|');

module.exports = {
  preset: 'jest-expo',
  setupFiles: ['<rootDir>/jest.setup.ts'],
  moduleFileExtensions: ['fake.ts', 'fake.tsx', 'ts', 'tsx', 'js', 'jsx', 'json', 'node'],
  testMatch: ['<rootDir>/{app,catalogue,hmt,platform,server,scripts}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [`node_modules/(?!(${packagesToTransform})(/|$))`],
  modulePathIgnorePatterns: ['<rootDir>/build/', '<rootDir>/dist/'],
};
