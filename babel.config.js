/**
 * Babel config. Stories are excluded from React Compiler: they read knobs during render, which memoization
 * would break.
 */
const { babelRawImports } = require('./scripts/bundler/rawImports');

const isCompiled = file => !/[\\/]catalogue[\\/]/.test(file);

module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          'react-compiler': { sources: isCompiled },
          // Phones' bundles name their engine. Jest doesn't, and would get classes and async functions rewritten.
          ...(isTest && { unstable_transformProfile: 'hermes-stable' }),
        },
      ],
    ],
    // Jest runs tests in a VM context, where Node.js doesn't support `import()`.
    plugins: [babelRawImports, ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : [])],
  };
};
