import { StyleSheet } from 'react-native';
import { TouchableOpacity } from '../../../platform/touch';
import { getAccessibilityAttributes } from '../basics/accessibility';
import { SvgIcon } from '../icons/SvgIcon';
import { Metrics } from '../tokens/metrics';

interface Props {
  tintColor?: string;
  onPress?: () => void;
}

/** Opens what the downloads screen offers for all downloads at once. */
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
