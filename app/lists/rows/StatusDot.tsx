import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';

interface Props {
  size?: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export const StatusDot = ({ size = 10, color = Colors.GREEN, containerStyle }: Props) => (
  <View
    style={[{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }, containerStyle]}
  />
);
