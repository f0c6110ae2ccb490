// Hook that runs one bundle installation behind a modal, and ends it with an alert.
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { delay } from '@/lib/async/delay';
import { alert } from '@/platform/alert';
import { Shell } from '@/platform/shell';
import { Text } from '@/platform/ui/text';

/** iOS shows no alert while a modal is closing. */
const timeToClose = 100;

interface Installation {
  /** Gives the name of the bundle that it has installed. */
  installTask(): Promise<string>;
  /** Called once the tester has seen that it failed. */
  onDownloadError?: () => void;
}

export function useInstallBundle() {
  const [isInstalling, setIsInstalling] = useState(false);

  async function installBundle({ installTask, onDownloadError }: Installation): Promise<void> {
    setIsInstalling(true);
    const version = await installTask().catch(() => undefined);
    setIsInstalling(false);
    await delay(timeToClose);
    if (version === undefined) {
      const button = { text: 'OK', onPress: onDownloadError };
      alert('Error installing bundle', undefined, [button], { cancelable: false });
    } else {
      const button = { text: 'Restart', onPress: () => Shell.reloadBundle(version) };
      alert('Restart to apply bundle', undefined, [button], { cancelable: false });
    }
  }

  return { installBundle, renderDialog: () => <DownloadingModal isVisible={isInstalling} /> };
}

const DownloadingModal = ({ isVisible }: { isVisible: boolean }) => (
  <PopupOverlay label="Downloading..." visible={isVisible} animationType="fade" overlayStyle={styles.overlay}>
    <View style={styles.box}>
      <ActivityIndicator size="large" color={Colors.GREY_DARK_200} />
      <Text role="status" style={styles.text}>
        Downloading...
      </Text>
    </View>
  </PopupOverlay>
);

const styles = StyleSheet.create({
  overlay: { backgroundColor: Colors.BLACK_ALPHA_50 },
  box: { gap: 16, alignItems: 'center', padding: 32, borderRadius: 12, backgroundColor: Colors.WHITE },
  text: { fontSize: Fonts.size.normal, color: Colors.GREY_DARK_300 },
});
