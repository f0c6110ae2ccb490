// Metro's worker, with our rules for imports: it has no setting that adds a plugin after its own.
const plugins = require('@expo/metro/metro-transform-plugins');
const { phoneImports } = require('./phoneImports');

const value = phoneImports(plugins.inlineRequiresPlugin);
Object.defineProperty(plugins, 'inlineRequiresPlugin', { value, enumerable: true });

module.exports = require('@expo/metro-config/build/transform-worker/transform-worker');
