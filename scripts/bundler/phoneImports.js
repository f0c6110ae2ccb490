// On phones, a module runs when one of its exports is first used. Metro's plugin for that has three flaws: it looks the
// module up again at each use, some 20,000 times until the first screen; a module of which nothing is used still runs at
// once; and so does each module behind an `export *`. This mends all three.
const { namesBehind, namesIn } = require('./exportedNames');

/**
 * @typedef {import('@babel/core').NodePath<import('@babel/core').types.Program>} ProgramPath
 * @typedef {import('@babel/core').types.Node} Node
 * @typedef {(babel: typeof import('@babel/core')) => import('@babel/core').PluginObj<any>} Plugin
 */

/**
 * @param {Plugin} inlineRequires Metro's plugin.
 * @returns {Plugin}
 */
const phoneImports = inlineRequires => babel => {
  const { types: t } = babel;

  /** @param {Node | null | undefined} node */
  const findRequired = node =>
    t.isCallExpression(node) &&
    t.isIdentifier(node.callee, { name: 'require' }) &&
    t.isStringLiteral(node.arguments[0])
      ? node.arguments[0].value
      : undefined;

  /**
   * The module that a statement runs only for its side effects.
   * @param {Node} statement
   */
  function findBareImport(statement) {
    if (t.isExpressionStatement(statement)) return findRequired(statement.expression);
    if (!t.isImportDeclaration(statement) && !t.isExportNamedDeclaration(statement)) return undefined;
    return statement.specifiers.length ? undefined : statement.source?.value;
  }

  /**
   * `export *` runs the module to learn its names. Those of the app's own modules may change while Metro watches.
   * @param {import('@babel/core').BabelFile} file
   */
  function nameReexports({ path: { node: program }, opts: { filename } }) {
    if (!filename?.includes('node_modules')) return;
    const known = new Set(program.body.flatMap(namesIn));
    program.body = program.body.flatMap(statement => {
      if (!t.isExportAllDeclaration(statement)) return [statement];
      const names = namesBehind(statement.source.value, filename)?.filter(name => !known.has(name));
      if (!names) return [statement];
      for (const name of names) known.add(name);
      const specifiers = names.map(name => t.exportSpecifier(t.identifier(name), t.identifier(name)));
      return names.length ? [t.exportNamedDeclaration(null, specifiers, statement.source)] : [];
    });
  }

  /**
   * The variable of `name || (name = load)`.
   * @param {Node | null | undefined} node
   */
  function findCache(node) {
    if (!t.isLogicalExpression(node) || !t.isAssignmentExpression(node.right)) return undefined;
    const { left } = node.right;
    return t.isIdentifier(left) && t.isIdentifier(node.left, { name: left.name }) ? left.name : undefined;
  }

  /**
   * Otherwise `import { unused } from './x'` would run the module, as `import './x'` does.
   * @param {ProgramPath} program
   * @param {Set<string | undefined>} bareImports
   */
  function removeUnused(program, bareImports) {
    for (const statement of program.get('body')) {
      const required = findBareImport(statement.node);
      if (required !== undefined && !bareImports.has(required)) statement.remove();
    }
  }

  /**
   * Expo keeps a default import in a variable, but reads it by a call of `_nameGetter`.
   * @param {ProgramPath} program
   */
  function inlineGetters(program) {
    for (const statement of program.get('body')) {
      if (!statement.isFunctionDeclaration()) continue;
      const name = statement.node.id?.name ?? '';
      const [first] = statement.node.body.body;
      const read = t.isReturnStatement(first) ? first.argument : undefined;
      if (!read || name !== `${findCache(read)}Getter`) continue;
      for (const { parentPath } of program.scope.getBinding(name)?.referencePaths ?? []) {
        parentPath?.replaceWith(t.cloneNode(read));
      }
      statement.remove();
    }
  }

  /**
   * Outside of functions, a module is looked up only once anyway.
   * @param {ProgramPath} program
   */
  function cacheModules(program) {
    /** @type {Map<string, string>} */
    const caches = new Map();
    program.traverse({
      CallExpression(path) {
        const required = findRequired(path.node);
        if (required === undefined || path.scope.hasBinding('require', true)) return;
        if (!path.getFunctionParent() || path.findParent(({ node }) => Boolean(findCache(node)))) return;
        const cache = caches.get(required) ?? program.scope.generateUid(required);
        caches.set(required, cache);
        const load = t.assignmentExpression('=', t.identifier(cache), path.node);
        path.replaceWith(t.logicalExpression('||', t.identifier(cache), load));
        path.skip();
      },
    });
    const variables = [...caches.values()].map(name => t.variableDeclarator(t.identifier(name)));
    if (variables.length) program.node.body.unshift(t.variableDeclaration('var', variables));
  }

  const plugin = inlineRequires(babel);
  return {
    ...plugin,
    pre(file) {
      nameReexports(file);
      this.set('bareImports', new Set(file.path.node.body.map(findBareImport)));
    },
    // By now Expo's plugin, which turns imports into `require()`, has finished too.
    post({ path }) {
      removeUnused(path, this.get('bareImports'));
      path.scope.crawl();
      inlineGetters(path);
      cacheModules(path);
    },
  };
};

module.exports = { phoneImports };
