// Darkens a picture towards its lower edge, so that white text on it stays readable.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';

const shade: Shape[] = [
  {
    type: 'definitions',
    shapes: [
      {
        type: 'linearGradient',
        id: 'shade',
        x1: '15%',
        y1: '0%',
        x2: '0%',
        y2: '100%',
        shapes: [
          { type: 'stop', offset: '0%', stopColor: Colors.BLACK, stopOpacity: 0 },
          { type: 'stop', offset: '100%', stopColor: Colors.BLACK, stopOpacity: 0.8 },
        ],
      },
    ],
  },
  { type: 'rect', width: 16, height: 9, fill: 'url(#shade)' },
];

/** Fills a 16:9 parent. */
export const GradientOverlay = ({ children }: { children?: ReactNode }) => (
  <View style={StyleSheet.absoluteFill}>
    <Drawing width="100%" height="100%" viewBox="0 0 16 9" shapes={shade} />
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  content: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', paddingBottom: 15 },
});
