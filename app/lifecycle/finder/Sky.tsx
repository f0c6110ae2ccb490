/*
 * Paints a diagonal gradient behind everything else in the finder. It is positioned absolutely, so
 * it takes no room from its siblings and has to be rendered before them to lie underneath.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Drawing } from '@/platform/ui/drawing';

/** The finder's background, which matches the launch screen. */
export function Sky() {
  // The rectangle gets its size in numbers from the window, so it is drawn anew when the phone is
  // turned.
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.ground}>
      <Drawing
        width="100%"
        height="100%"
        shapes={[
          {
            type: 'definitions',
            shapes: [
              {
                type: 'linearGradient',
                id: 'sky',
                x1: '20%',
                y1: '0%',
                x2: '0%',
                y2: '100%',
                shapes: [
                  { type: 'stop', offset: '0%', stopColor: Colors.BLUE },
                  { type: 'stop', offset: '100%', stopColor: Colors.BLUE_DARK_300 },
                ],
              },
            ],
          },
          { type: 'rect', width, height, fill: 'url(#sky)' },
        ]}
      />
    </View>
  );
}

/**
 * The same color as the gradient's end, so an area that the drawing leaves uncovered doesn't stand
 * out.
 */
const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: Colors.BLUE_DARK_300,
  },
});
