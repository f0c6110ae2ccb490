// Makes `import text from 'package/file?raw'` give that file's text: through Babel for Metro and Jest, and
// through a plugin of its own for Rolldown.
const { readFileSync } = require('node:fs');

const suffix = /\?raw$/;

/** @param {string} request */
const readRaw = request => readFileSync(require.resolve(request.replace(suffix, '')), 'utf8');

/**
 * @param {typeof import('@babel/core')} babel
 * @returns {import('@babel/core').PluginObj}
 */
const babelRawImports = ({ types }) => ({
  name: 'raw-imports',
  visitor: {
    ImportDeclaration(path) {
      const { source, specifiers } = path.node;
      if (!suffix.test(source.value)) return;
      const text = types.stringLiteral(readRaw(source.value));
      const declarators = specifiers.map(({ local }) => types.variableDeclarator(local, text));
      path.replaceWith(types.variableDeclaration('const', declarators));
    },
  },
});

/** @type {import('rolldown').Plugin} */
const rolldownRawImports = {
  name: 'raw-imports',
  resolveId: { filter: { id: suffix }, handler: request => `\0${request}` },
  load: {
    filter: { id: suffix },
    handler: id => ({ code: `export default ${JSON.stringify(readRaw(id.slice(1)))};`, moduleType: 'js' }),
  },
};

module.exports = { babelRawImports, rolldownRawImports };
