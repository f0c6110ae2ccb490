import type { StyleProp, ViewStyle } from 'react-native';
import { Lottie } from '@/platform/ui/lottie';
import type { Animation } from '@/platform/ui/lottie/types';

interface Props {
  animation: Animation;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

export const AnimationPlayer = ({ animation, width = 100, height = 100, style }: Props) => (
  <Lottie autoPlay loop source={animation} style={[{ width, height }, style]} />
);
