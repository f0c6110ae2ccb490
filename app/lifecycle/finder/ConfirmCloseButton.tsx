import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { Icon } from '@/app/design/icons/Icon';
import { Colors } from '@/app/design/tokens/colors';
import { DeviceUtil } from '@/platform/device';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  navigation: { goBack(): void };
  hidden?: boolean;
  /** Called before it goes back. */
  onPress?(): void;
}

/** The close button at the top left of a finder card: its first child, so that the Tab key gets there first. */
export function ConfirmCloseButton({ navigation, hidden = false, onPress }: Props) {
  if (hidden) return null;
  const close = () => {
    onPress?.();
    navigation.goBack();
  };
  return (
    <TouchableOpacity {...getAccessibilityAttributes('Close', 'button')} onPress={close} style={styles.area}>
      <Icon name="cross" size={16} style={styles.cross} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', zIndex: 1, top: DeviceUtil.os === 'ios' ? 8 : 5, left: 4, padding: 15 },
  cross: { color: Colors.GREY_DARK_200 },
});
