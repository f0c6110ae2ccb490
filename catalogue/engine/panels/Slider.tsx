// Slider control: draggable, and adjustable by arrow keys and screen-reader gestures.
import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import type { Range } from '@/catalogue/engine/session';
import { useLook } from './look';

/**
 * Turns touches, keys and accessibility actions into a wanted number and sends them all through
 * `moveTo`, which snaps, clamps and reports it. The slider keeps no value of its own: the thumb
 * moves once the parent passes the new `value` back. It remembers just its measured width, which
 * dragging needs.
 */
interface Props {
  label: string;
  value: number;
  range: Range;
  onChange(value: number): void;
}

const steps: Record<string, number> = {
  ArrowRight: 1,
  ArrowUp: 1,
  increment: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  decrement: -1,
};

export function Slider({ label, value, range: { min, max, step = 1 }, onChange }: Props) {
  const look = useLook();
  // Starts at 1, so that a touch before the first layout doesn't divide by zero.
  const width = useRef(1);
  const moveTo = (wanted: number) => {
    // Steps count from `min`, not from zero: with a `min` of 1 and steps of 4, a wanted 6 gives 1
    // + round(1.25) * 4 = 5.
    const stepped = min + Math.round((wanted - min) / step) * step;
    // Clamping comes after snapping: from 0 to 10 in steps of 4, a wanted 10 snaps to 12 and ends
    // as 10. `toFixed` drops float noise, so 0.30000000000000004 is reported as 0.3.
    onChange(Number(Math.min(max, Math.max(min, stepped)).toFixed(4)));
  };
  // `locationX` is relative to the touched element. The track and thumb therefore ignore pointers,
  // or a touch on the thumb would be measured from the thumb's own edge.
  const drag = ({ nativeEvent }: GestureResponderEvent) =>
    moveTo(min + (nativeEvent.locationX / width.current) * (max - min));
  const part = `${(100 * (value - min)) / (max - min)}%` as const;

  return (
    <View style={styles.line}>
      <View
        role="slider"
        aria-label={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        tabIndex={0}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          moveTo(value + step * (steps[nativeEvent.actionName] ?? 0))
        }
        {...onKey(key => moveTo(value + step * (steps[key] ?? 0)))}
        onLayout={({ nativeEvent }) => {
          width.current = nativeEvent.layout.width;
        }}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={drag}
        onResponderMove={drag}
        style={styles.slider}
      >
        <View style={[styles.track, { backgroundColor: look.edge }]} />
        <View style={[styles.thumb, { left: part, backgroundColor: look.accent }]} />
      </View>
      <Text style={[styles.value, { color: look.text }]}>{value}</Text>
    </View>
  );
}

/** Only a browser has such keys, so React Native's types don't know them. */
const onKey = (press: (key: string) => void) => ({
  onKeyDown: (event: { nativeEvent: { key: string }; preventDefault(): void }) => {
    // Other keys, such as Tab, keep their usual effect; the arrows must not scroll the page as
    // well.
    if (!(event.nativeEvent.key in steps)) return;
    event.preventDefault();
    press(event.nativeEvent.key);
  },
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingLeft: 10 },
  slider: { flex: 1, height: 44, justifyContent: 'center' },
  track: { height: 4, borderRadius: 2, pointerEvents: 'none' },
  thumb: {
    position: 'absolute',
    width: 20,
    height: 20,
    marginLeft: -10,
    borderRadius: 10,
    pointerEvents: 'none',
  },
  value: { minWidth: 36, fontSize: 15, textAlign: 'right' },
});
