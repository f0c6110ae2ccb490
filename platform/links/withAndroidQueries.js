// A step of the Android build. From Android 11 on, an app is told that nobody opens an address unless its manifest
// names the scheme. For an iPhone, app.json names them.
const { withAndroidManifest } = require('expo/config-plugins');

const schemes = ['http', 'tel', 'mailto', 'sms', 'market'];

const intentFor = scheme => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

module.exports = config =>
  withAndroidManifest(config, android => {
    const { manifest } = android.modResults;
    // The step runs again over a manifest that it has written before.
    const named = JSON.stringify(manifest.queries ?? []);
    const missing = schemes.filter(scheme => !named.includes(`"${scheme}"`));
    if (missing.length > 0)
      manifest.queries = [...(manifest.queries ?? []), { intent: missing.map(intentFor) }];
    return android;
  });
