// Config plugin: Android finds the cast library's options by a class name in the manifest, which Expo's shrinking of
// release builds could remove or rename.
const withGradleProperty = require('../native/withGradleProperty');

module.exports = config =>
  withGradleProperty(config, { key: 'android.enableMinifyInReleaseBuilds', value: 'false' });
