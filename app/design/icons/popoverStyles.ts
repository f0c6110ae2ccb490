import { StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';

/** Base style of a popover; the caller adds position, size and colors. */
export const popoverStyles = StyleSheet.create({
  container: {
    borderWidth: 1,
    position: 'absolute',
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 3,
  },
});
