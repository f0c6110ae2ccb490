// Expo config plugin that builds the churches' icons into the iOS app. On Android the app keeps its own icon, so the
// package's plugin, which would also add an activity for each icon there, isn't used as a whole.
const {
  withAlternateAppIconsGenerator,
} = require('expo-alternate-app-icons/plugin/build/ios/withAlternateAppIconsGenerator');
const {
  withXcodeProjectUpdate,
} = require('expo-alternate-app-icons/plugin/build/ios/withXcodeProjectUpdate');
const churchIcons = require('./churchIcons.json');

const icons = Object.values(churchIcons);

module.exports = config =>
  withXcodeProjectUpdate(
    withAlternateAppIconsGenerator(
      config,
      icons.map(({ name, file }) => ({ name, ios: file })),
    ),
    icons.map(({ name }) => name),
  );
