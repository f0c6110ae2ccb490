import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { Metrics } from '@/app/design/tokens/metrics';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  tintColor?: string;
  onPress?: () => void;
}

/** Opens the downloads screen's bulk actions. */
export const DeleteItemsButton = ({ tintColor, onPress }: Props) => (
  <TouchableOpacity
    {...getAccessibilityAttributes('Downloads menu', 'button')}
    onPress={onPress}
    style={styles.button}
  >
    <SvgIcon name="DeleteItems" fill={tintColor} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: {
    width: Metrics.buttonSize,
    height: Metrics.buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
