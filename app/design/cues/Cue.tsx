// A cue: a small dark tooltip that points at a control and explains it. Identical in light and dark mode.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { Colors } from '@/app/design/tokens/colors';
import { DeviceUtil } from '@/platform/device';
import { TouchableOpacity } from '@/platform/ui/touch';

/** The side of the control on which the balloon is shown. */
export const CuePositions = { TOP: 'top', BOTTOM: 'bottom', LEFT: 'left', RIGHT: 'right' } as const;

export type CuePosition = (typeof CuePositions)[keyof typeof CuePositions];

export interface CueProps {
  anchor?: CuePosition;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  displayPointer?: boolean;
  /** One of the cue texts. */
  children: ReactNode;
}

export function Cue({
  anchor = CuePositions.BOTTOM,
  onPress,
  style,
  displayPointer = true,
  children,
}: CueProps) {
  const { container, pointer } = sides[anchor];
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      hitSlop={2}
      onPress={onPress}
      style={[cueStyles.container, container, style]}
    >
      {displayPointer && <View style={[cueStyles.pointer, pointer]} />}
      <View style={cueStyles.textBox}>{children}</View>
    </TouchableOpacity>
  );
}

export const cueColor = roleOr(Colors.BLUE_GREY_DARK_285, Colors.GREY_DARK_300);

export const cueStyles = StyleSheet.create({
  container: { alignItems: 'center' },
  textBox: {
    flexShrink: 1,
    padding: 12,
    paddingBottom: 13,
    borderRadius: 4,
    backgroundColor: cueColor,
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 1, height: 1 },
    shadowRadius: 3,
    shadowOpacity: 0.15,
    ...(DeviceUtil.os === 'android' && { elevation: 3 }),
  },
  text: { color: Colors.WHITE },
  underline: { textDecorationLine: 'underline' },
  /** Borders that leave a triangle, its tip upwards. */
  pointer: {
    width: 0,
    height: 0,
    borderStyle: 'solid',
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderBottomWidth: 10,
    borderLeftColor: Colors.TRANSPARENT,
    borderRightColor: Colors.TRANSPARENT,
    borderBottomColor: cueColor,
    backgroundColor: Colors.TRANSPARENT,
  },
});

const sides: Record<CuePosition, { container: ViewStyle; pointer: ViewStyle }> = {
  bottom: { container: { flexDirection: 'column', alignItems: 'flex-end' }, pointer: { right: 6 } },
  top: {
    container: { flexDirection: 'column-reverse', alignItems: 'flex-start' },
    pointer: { left: 6, transform: [{ rotate: '180deg' }] },
  },
  right: {
    container: { flexDirection: 'row' },
    pointer: { marginRight: -1, marginLeft: 6, transform: [{ rotate: '270deg' }] },
  },
  left: {
    container: { flexDirection: 'row-reverse' },
    pointer: { marginLeft: -1, marginRight: 6, transform: [{ rotate: '90deg' }] },
  },
};
