// Config plugin: sets a property of the Android build, whatever the template says.
const { withGradleProperties } = require('expo/config-plugins');

/** @type {import('expo/config-plugins').ConfigPlugin<{ key: string; value: string }>} */
module.exports = (config, { key, value }) =>
  withGradleProperties(config, modified => {
    modified.modResults = modified.modResults.filter(it => it.type !== 'property' || it.key !== key);
    modified.modResults.push({ type: 'property', key, value });
    return modified;
  });
