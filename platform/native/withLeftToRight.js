// Config plugin: keeps the layout as it is on phones in Arabic or Hebrew, since the app's texts are English.
const { withAndroidManifest, withAppDelegate } = require('expo/config-plugins');

const launch = /^( *)let delegate = ReactNativeDelegate\(\)$/m;

/** React Native reads this default before it renders anything. */
const setting = 'UserDefaults.standard.register(defaults: ["RCTI18nUtil_allowRTL": false])';

/** @type {import('expo/config-plugins').ConfigPlugin} */
const withIphoneSetting = config =>
  withAppDelegate(config, modified => {
    const { contents } = modified.modResults;
    // The step runs again over a file that it has written before.
    if (contents.includes(setting)) return modified;
    if (!launch.test(contents)) throw new Error(`AppDelegate.swift has no place for ${setting}`);
    modified.modResults.contents = contents.replace(launch, `$1${setting}\n$&`);
    return modified;
  });

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = config =>
  withAndroidManifest(withIphoneSetting(config), modified => {
    const [application] = modified.modResults.manifest.application ?? [];
    if (!application) throw new Error('AndroidManifest.xml has no application');
    application.$['android:supportsRtl'] = 'false';
    // A library that says otherwise would fail the build.
    application.$['tools:replace'] ??= 'android:supportsRtl';
    return modified;
  });
