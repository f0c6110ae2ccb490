// Expo config plugin that builds the churches' icons into the iOS app. On Android the app keeps its own icon.
const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod, withXcodeProject } = require('expo/config-plugins');
const churchIcons = require('./churchIcons.json');

const size = 1024;

/**
 * Apple accepts no icon with an alpha channel.
 * @param {string} file
 */
function readIcon(file) {
  const png = readFileSync(file);
  const [width, height, colorType] = [png.readUInt32BE(16), png.readUInt32BE(20), png[25]];
  // Color type 2 is RGB without alpha.
  if (width === size && height === size && colorType === 2) return png;
  throw new Error(`${file} has to be an RGB image of ${size} × ${size} pixels without an alpha channel`);
}

/** @type {import('expo/config-plugins').ConfigPlugin} */
const withIconImages = config =>
  withDangerousMod(config, [
    'ios',
    modified => {
      const { projectRoot, platformProjectRoot, projectName = '' } = modified.modRequest;
      for (const { name, file } of Object.values(churchIcons)) {
        const folder = join(platformProjectRoot, projectName, `Images.xcassets/${name}.appiconset`);
        const image = { filename: 'icon.png', idiom: 'universal', platform: 'ios', size: `${size}x${size}` };
        const contents = { images: [image], info: { author: 'expo', version: 1 } };
        mkdirSync(folder, { recursive: true });
        writeFileSync(join(folder, image.filename), readIcon(join(projectRoot, file)));
        writeFileSync(join(folder, 'Contents.json'), JSON.stringify(contents, null, 2));
      }
      return modified;
    },
  ]);

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = config =>
  withXcodeProject(withIconImages(config), modified => {
    // Xcode then lists them in Info.plist, too.
    modified.modResults.updateBuildProperty('ASSETCATALOG_COMPILER_INCLUDE_ALL_APPICON_ASSETS', 'YES');
    return modified;
  });
