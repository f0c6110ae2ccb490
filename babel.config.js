/**
 * Babel config. Stories are excluded from React Compiler: they read knobs during render, which memoization
 * would break.
 */
const { babelRawImports } = require('./scripts/bundler/rawImports');

const isCompiled = file => !/[\\/]catalogue[\\/]/.test(file);

module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', { 'react-compiler': { sources: isCompiled } }]],
    // Node.js can't load a module late inside a test's own world.
    plugins: [babelRawImports, ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : [])],
  };
};
