import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { Colors } from '@/app/design/tokens/colors';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  onPress?: () => void;
  disabled?: boolean;
}

/** Button overlaid on the profile picture to change it. */
export const CameraButton = ({ onPress, disabled = false }: Props) => (
  <TouchableOpacity
    {...getAccessibilityAttributes('Change picture', 'button')}
    disabled={disabled}
    hitSlop={touchSlop(box.width, box.height)}
    onPress={disabled ? undefined : onPress}
    style={[styles.box, disabled && styles.disabled]}
  >
    <SvgIcon name="Camera" fill={Colors.WHITE} width={26} />
  </TouchableOpacity>
);

const box = { width: 48, height: 36 };

const styles = StyleSheet.create({
  box: {
    ...box,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Colors.BLACK_ALPHA_60,
  },
  disabled: { backgroundColor: Colors.BLACK_ALPHA_20 },
});
