import { StyleSheet, View, type ViewProps } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { useKeptFocus } from '@/platform/ui/focus';
import { useSafeArea } from '@/platform/ui/safeArea';
import { useSecondTouchFilter } from '@/platform/ui/touch/secondTouch';

/** Dims the window, centers a popup in it and traps the keyboard focus. */
export function PopupLayer({ style, ...view }: ViewProps) {
  const layer = useKeptFocus();
  useSecondTouchFilter();
  const { top, bottom } = useSafeArea();
  return (
    <View
      // Otherwise a screen reader would name the focused layer by all of its text.
      role="group"
      {...view}
      ref={layer}
      tabIndex={-1}
      style={[styles.layer, { paddingVertical: 20 + Math.max(top, bottom) }, style]}
    />
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BLACK_ALPHA_60,
  },
});
