// Styles of the finder's card. Its colors are fixed, even in dark mode, since no church theme is loaded yet.
import { Easing, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';

export const cardStyle: ViewStyle = {
  flex: 1,
  borderRadius: 5,
  overflow: 'hidden',
  backgroundColor: Colors.WHITE,
};

/** Passes its end a little and comes back. */
export const overshootCurve = Easing.bezier(0.18, 1.09, 0.87, 0.99);
