// Config plugin: Android finds the cast library's options by a class name in the manifest, which Expo's shrinking of
// release builds could remove or rename.
const { withGradleProperties } = require('expo/config-plugins');

const key = 'android.enableMinifyInReleaseBuilds';

module.exports = config =>
  withGradleProperties(config, props => {
    props.modResults = props.modResults.filter(it => it.key !== key);
    props.modResults.push({ type: 'property', key, value: 'false' });
    return props;
  });
