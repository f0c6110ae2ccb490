// Expo config plugin that ships a church's content file with the app, which makes it that church's own app.
const { copyFileSync, mkdirSync } = require('node:fs');
const { join, resolve } = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const fileName = 'platform.sqlite';

/** @type {import('expo/config-plugins').ConfigPlugin<string>} */
const withAndroidAsset = (config, content) =>
  withDangerousMod(config, [
    'android',
    modified => {
      const assets = join(modified.modRequest.platformProjectRoot, 'app/src/main/assets');
      mkdirSync(assets, { recursive: true });
      copyFileSync(content, join(assets, fileName));
      return modified;
    },
  ]);

/** @type {import('expo/config-plugins').ConfigPlugin<string>} */
const withIosResource = (config, content) =>
  withXcodeProject(config, modified => {
    const { platformProjectRoot, projectName = '' } = modified.modRequest;
    const filepath = join(projectName, fileName);
    copyFileSync(content, join(platformProjectRoot, filepath));
    modified.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath,
      groupName: projectName,
      isBuildFile: true,
      project: modified.modResults,
    });
    return modified;
  });

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = config => {
  if (!process.env.SHIPPED_CONTENT) return config;
  const content = resolve(process.env.SHIPPED_CONTENT);
  return withIosResource(withAndroidAsset(config, content), content);
};
