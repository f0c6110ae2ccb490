// Adds to app.json what depends on the build's settings.

/**
 * Script updates need both settings, so that the app only runs signed updates.
 * @param {NodeJS.ProcessEnv} environment
 */
function updatesFor({ UPDATES_URL: url, UPDATES_CERTIFICATE: codeSigningCertificate }) {
  if (!url || !codeSigningCertificate) return { enabled: false };
  return {
    url,
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // The app checks by itself, once it knows the church.
    checkAutomatically: 'NEVER',
  };
}

/** @param {{ config: import('expo/config').ExpoConfig }} context */
module.exports = ({ config }) => ({ ...config, updates: updatesFor(process.env) });
