import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  /** The field's text. The button is only shown if there is any. */
  value: string;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

const size = 32;

export const ResetTextButton = ({ value, onPress, style }: Props) =>
  value ? (
    <TouchableOpacity
      {...getAccessibilityAttributes('Clear text', 'button')}
      hitSlop={touchSlop(size)}
      onPress={onPress}
      style={[styles.area, style]}
    >
      <CachedPicture source={Images.resetText} style={styles.cross} />
    </TouchableOpacity>
  ) : null;

const styles = StyleSheet.create({
  area: { width: size, height: size, marginLeft: 5, alignItems: 'center', justifyContent: 'center' },
  cross: { width: 16, height: 16, opacity: 0.5 },
});
