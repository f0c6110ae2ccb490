// An icon button that opens one of the simulated phone's device pickers.
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { phone } from './phone';

interface Props {
  kind: 'cast' | 'airPlay';
  label: string;
  color: string;
  style?: StyleProp<ViewStyle>;
  /** The icon's outlines, on a 24 × 24 grid. */
  children: ReactNode;
}

export const DevicePickerButton = ({ kind, label, color, style, children }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={!phone.showDevicePicker}
    onPress={() => phone.showDevicePicker?.(kind)}
    style={[styles.button, style]}
  >
    <svg
      aria-hidden="true"
      width={24}
      height={24}
      color={color}
      fill="none"
      stroke="currentColor"
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </svg>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
