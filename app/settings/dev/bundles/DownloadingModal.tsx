/*
 * Covers the screen with a spinner while a bundle is downloading. The caller alone opens and
 * closes it through `isVisible`; it passes no close handler to the overlay.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

/**
 * The status role lets screen readers announce the text without moving the focus to it.
 */
export const DownloadingModal = ({ isVisible }: { isVisible: boolean }) => (
  <PopupOverlay label="Downloading..." visible={isVisible} animationType="fade" overlayStyle={styles.overlay}>
    <View style={styles.box}>
      <ActivityIndicator size="large" color={Colors.GREY_DARK_200} />
      <Text role="status" style={styles.text}>
        Downloading...
      </Text>
    </View>
  </PopupOverlay>
);

/**
 * Fixed colors, so the box stays white with dark text in either theme.
 */
const styles = StyleSheet.create({
  overlay: { backgroundColor: Colors.BLACK_ALPHA_50 },
  box: { gap: 16, alignItems: 'center', padding: 32, borderRadius: 12, backgroundColor: Colors.WHITE },
  text: { fontSize: Fonts.size.normal, color: Colors.GREY_DARK_300 },
});
