// Finds which names a module of a package exports, without running it.
const { readFileSync, readdirSync, statSync } = require('node:fs');
const { basename, dirname, join } = require('node:path');
const { parseSync, types: t } = require('@babel/core');

/** @typedef {import('@babel/core').types.Statement} Statement */

/**
 * The module's variants for the phones.
 * @param {string} path As it is imported, with or without its extension.
 * @returns {string[]}
 */
function findFiles(path) {
  const name = basename(path).replace(/\.[jt]sx?$/, '');
  const files = readdirSync(dirname(path))
    .filter(file => file.startsWith(name))
    .filter(file => /^(\.(native|android|ios))?\.[jt]sx?$/.test(file.slice(name.length)))
    .map(file => join(dirname(path), file));
  const isFolder = files.length === 0 && statSync(path, { throwIfNoEntry: false })?.isDirectory();
  return isFolder ? findFiles(join(path, 'index')) : files;
}

/**
 * Undefined for CommonJS, and for Flow, whose newest syntax Babel can't read.
 * @param {string} file
 */
function readModule(file) {
  const code = readFileSync(file, 'utf8');
  if (code.includes('@flow')) return undefined;
  /** @type {import('@babel/core').ParserOptions['plugins']} */
  const plugins = file.endsWith('.ts') ? ['typescript'] : ['typescript', 'jsx'];
  const parsed = parseSync(code, {
    filename: file,
    babelrc: false,
    configFile: false,
    parserOpts: { plugins },
  });
  const statements = parsed?.program.body;
  return statements?.some(statement => t.isImportOrExportDeclaration(statement)) ? statements : undefined;
}

/**
 * @param {Statement} statement
 * @returns {string[]}
 */
function namesIn(statement) {
  if (!t.isExportNamedDeclaration(statement) || statement.exportKind === 'type') return [];
  const { declaration, specifiers } = statement;
  const exported = specifiers
    .filter(specifier => !t.isExportSpecifier(specifier) || specifier.exportKind !== 'type')
    .map(specifier => specifier.exported);
  return [
    ...exported.map(name => (t.isStringLiteral(name) ? name.value : name.name)),
    ...(t.isTSEnumDeclaration(declaration) ? [declaration.id.name] : []),
    ...Object.keys(declaration ? t.getBindingIdentifiers(declaration, false, true) : {}),
  ];
}

/**
 * Undefined if only running the module can tell.
 * @param {string} path
 * @param {Set<string>} read Files whose names are known already, since modules may pass on each other's.
 * @returns {string[] | undefined}
 */
function exportedNames(path, read) {
  /** @type {Set<string>} */
  const names = new Set();
  const files = findFiles(path);
  if (files.length === 0) return undefined;
  for (const file of files) {
    if (read.has(file)) continue;
    read.add(file);
    const statements = readModule(file);
    if (!statements) return undefined;
    for (const statement of statements) {
      const others = t.isExportAllDeclaration(statement)
        ? namesBehind(statement.source.value, file, read)
        : namesIn(statement);
      if (!others) return undefined;
      for (const name of others) names.add(name);
    }
  }
  return [...names].filter(name => name !== 'default');
}

/**
 * Those that `export *` passes on.
 * @param {string} source
 * @param {string} importer
 * @param {Set<string>} [read]
 */
const namesBehind = (source, importer, read = new Set()) =>
  source.startsWith('.') ? exportedNames(join(dirname(importer), source), read) : undefined;

module.exports = { namesBehind, namesIn };
