/*
 * Fills the screen with a camera that reads a QR code and installs the bundle named in it. A shell
 * without a scanner, or a user who refuses the camera, gets a notice instead. Otherwise a scanned
 * text is parsed and then either installed through `useInstallBundle` or turned down with an
 * alert. The "Go back" button stays on top in each of these cases.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shellCapabilities } from '@/app/core/config/capabilities';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { alert } from '@/platform/alert';
import { back } from '@/platform/back';
import { Shell } from '@/platform/shell';
import { useSafeArea } from '@/platform/ui/safeArea';
import { requestCamera, Scanner } from '@/platform/ui/scanner';
import { Text } from '@/platform/ui/text';
import { installBundleFromScan, parseBundleJson } from './bundleOperations';
import { useInstallBundle } from './useInstallBundle';

/** Installs the bundle that a QR code names. */
export function BundleDownloadScanner({ onGoBack }: { onGoBack(): void }) {
  const styles = useThemedStyles(createStyles);
  const { top, bottom } = useSafeArea();
  // The system's back action does the same as the button. What `subscribe` returns becomes the
  // effect's cleanup, so the handler goes when the screen does.
  useEffect(
    () =>
      back.subscribe(() => {
        onGoBack();
        return true;
      }),
    [onGoBack],
  );
  const content = shellCapabilities.BARCODE_SCANNER() ? (
    <CameraScanner />
  ) : (
    <Notice text="Bundle scanner isn't supported yet on this shell version" />
  );
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      {content}
      <View style={[styles.footer, { bottom: bottom + 24 }]}>
        <ActionButton label="Go back" onPress={onGoBack} />
      </View>
    </View>
  );
}

function CameraScanner() {
  // Undefined until the permission request is answered, and nothing is drawn meanwhile, so the
  // refusal notice doesn't flash up. A request that fails counts as a refusal.
  const [isAllowed, setIsAllowed] = useState<boolean>();
  /** A camera reports a code many times. */
  const isHandling = useRef(false);
  // Passing the function itself makes the example once; its time would otherwise change with each
  // render.
  const [exampleText] = useState(createExample);
  const { installBundle, renderDialog } = useInstallBundle();

  useEffect(() => {
    requestCamera().then(setIsAllowed, () => setIsAllowed(false));
  }, []);

  // The lock is a ref and not state, because the next report of the same code can come before a
  // render and must already see it. It opens again after a download error or when the alert is
  // confirmed, and stays shut after a successful installation.
  function handle(text: string) {
    if (isHandling.current) return;
    isHandling.current = true;
    const resume = () => {
      isHandling.current = false;
    };
    // Null for text that isn't JSON, and also for JSON that lacks a branch, a time or an address
    // for this platform.
    const bundle = parseBundleJson(text);
    if (bundle) {
      void installBundle({ installTask: () => installBundleFromScan(bundle), onDownloadError: resume });
    } else {
      // Can't be dismissed other than with OK, since `resume` hangs on that button and the scanner
      // would stay locked without it.
      alert('Invalid QR Code', undefined, [{ text: 'OK', onPress: resume }], { cancelable: false });
    }
  }

  if (isAllowed === undefined) return null;
  if (!isAllowed) return <Notice text="No access to camera" />;
  return (
    <>
      <Scanner onScan={handle} exampleText={exampleText} />
      {renderDialog()}
    </>
  );
}

const Notice = ({ text }: { text: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.notice}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
};

/**
 * Builds a text that `parseBundleJson` accepts, with one address per platform under the key that
 * is looked up there. On iOS it picks the address ending in `/mobile/bundles/ios/shorter-sign-in`.
 */
function createExample(): string {
  const branch = 'shorter-sign-in';
  const urlFor = (os: string) => `${Shell.mobileApiBaseUrl}/mobile/bundles/${os}/${branch}`;
  const code = { android: urlFor('android'), ios: urlFor('ios'), branch, time: new Date().toISOString() };
  return JSON.stringify(code, null, 2);
}

/**
 * The footer is positioned absolutely, so the camera or the notice takes the full height and the
 * button floats above it, 24 over the safe area.
 */
const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    screen: { ...StyleSheet.absoluteFill, backgroundColor: background.default },
    notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
    text: { fontSize: Fonts.size.normal, textAlign: 'center', color: text.primary },
    footer: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  });
