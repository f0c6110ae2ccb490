// A white icon button that lies over the video.
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import type { svgIcons } from '@/app/design/icons/svgIcons';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  label: string;
  icon: keyof typeof svgIcons;
  size?: number;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

export const VideoButton = ({ label, icon, size = 24, onPress, style }: Props) => (
  <TouchableOpacity
    accessibilityLabel={label}
    accessibilityRole="button"
    onPress={() => onPress()}
    style={[styles.button, style]}
  >
    <SvgIcon name={icon} fill={Colors.WHITE} width={size} height={size} />
  </TouchableOpacity>
);

export const MinimizeButton = (props: Pick<Props, 'onPress' | 'style'>) => (
  <VideoButton {...props} label="Minimize video" icon="DownArrow" size={16} />
);

const styles = StyleSheet.create({
  button: {
    minWidth: Metrics.buttonSize,
    minHeight: Metrics.buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
