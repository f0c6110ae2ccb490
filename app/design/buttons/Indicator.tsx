import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { DeviceUtil } from '@/platform/device';

interface Props {
  color?: string;
  size?: 'small' | 'large';
}

/** A loading spinner. */
export const Indicator = ({ color = Colors.WHITE, size = 'small' }: Props) => (
  <ActivityIndicator
    color={color}
    size={size}
    accessibilityLabel="Loading"
    style={size === 'large' && DeviceUtil.os === 'ios' && styles.centred}
  />
);

const styles = StyleSheet.create({ centred: { top: 3, left: 3 } });
