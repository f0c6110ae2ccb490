// A box of a fixed size. When its content changes, such as with a keystroke, the browser lays out this box alone
// instead of the whole screen.
import { StyleSheet, View } from 'react-native';
import type { LayoutBoundaryProps } from './types';

export const LayoutBoundary = ({ height, width, children }: LayoutBoundaryProps) => (
  <View style={[styles.block, width === undefined ? styles.filling : { width }]}>
    <View
      style={[height !== undefined && [styles.boundary, { height }], width !== undefined && styles.narrow]}
    >
      {children}
    </View>
  </View>
);

// React Native's types lack what only browsers know.
const block: object = { display: 'block' };
const boundary: object = { contain: 'size layout' };

const styles = StyleSheet.create({
  // Browsers never lay out a flex item alone, so the boundary is in a block.
  block,
  boundary,
  filling: { flex: 1, minWidth: 0 },
  narrow: { alignItems: 'flex-end' },
});
