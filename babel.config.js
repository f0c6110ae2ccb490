module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Node.js can't load a module late inside a test's own world.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
