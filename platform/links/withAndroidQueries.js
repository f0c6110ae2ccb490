// Expo config plugin that lists URL schemes in the Android manifest's <queries>; from Android 11 on,
// `canOpenURL` is false without them. For iOS, app.json lists them.
const { withAndroidManifest } = require('expo/config-plugins');

const schemes = ['http', 'tel', 'mailto', 'sms', 'smsto', 'vnd.youtube', 'market'];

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
