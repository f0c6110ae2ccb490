import { StyleSheet } from 'react-native';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { Colors } from '@/app/design/tokens/colors';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { ColorPicker, type ColorPickerProps } from './ColorPicker';

export const ColorPickerModal = ({ isVisible, ...picker }: ColorPickerProps & { isVisible: boolean }) => (
  <PopupOverlay
    label="Color"
    visible={isVisible}
    animationType="fade"
    overlayStyle={styles.overlay}
    onRequestClose={picker.onCancel}
  >
    <KeyboardAwareScroll style={styles.scroll} contentContainerStyle={styles.content}>
      <ColorPicker {...picker} />
    </KeyboardAwareScroll>
  </PopupOverlay>
);

const styles = StyleSheet.create({
  overlay: { backgroundColor: Colors.BLACK_ALPHA_50 },
  scroll: { alignSelf: 'stretch' },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 32 },
});
