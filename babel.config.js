/** Stories read their knobs while they draw; compiled, they would do so only once. */
const isCompiled = file => !/[\\/]catalogue[\\/]/.test(file);

module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', { 'react-compiler': { sources: isCompiled } }]],
    // Node.js can't load a module late inside a test's own world.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
