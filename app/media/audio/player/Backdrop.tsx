// The glow behind the player: its artwork, blurred, fading to black on all four sides.
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { CachedPicture } from '@/platform/ui/picture';

/** This and the depths of the fades are multiples of the artwork's size. */
const scale = 1.4;

function fadeAtBothEnds(id: string, depth: number, direction: { x2: string; y2: string }): Shape {
  const percent = (100 * depth) / scale;
  const stop = (offset: number, stopOpacity: number) =>
    ({ type: 'stop', offset: `${offset}%`, stopColor: Colors.BLACK, stopOpacity }) as const;
  const shapes = [stop(0, 1), stop(percent, 0), stop(100 - percent, 0), stop(100, 1)];
  return { type: 'linearGradient', id, ...direction, shapes };
}

const fades: Shape[] = [
  {
    type: 'definitions',
    shapes: [
      fadeAtBothEnds('down', 0.4, { x2: '0%', y2: '100%' }),
      fadeAtBothEnds('across', 0.3, { x2: '100%', y2: '0%' }),
    ],
  },
  { type: 'rect', width: 100, height: 100, fill: 'url(#down)' },
  { type: 'rect', width: 100, height: 100, fill: 'url(#across)' },
];

interface Props {
  artwork?: string | null;
  artworkSize: number;
}

export function Backdrop({ artwork, artworkSize }: Props) {
  const size = Math.round(scale * artworkSize);
  return (
    <View style={[styles.backdrop, { width: size, height: size }]}>
      <View style={styles.glow}>
        {!!artwork && (
          <CachedPicture source={{ uri: artwork }} blurRadius={50} style={StyleSheet.absoluteFill} />
        )}
      </View>
      <Drawing
        width={size}
        height={size}
        viewBox="0 0 100 100"
        shapes={fades}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, alignSelf: 'center', pointerEvents: 'none' },
  // Inset, so that no bright edge shows beside the fades.
  glow: { flex: 1, margin: 1, opacity: 0.6, backgroundColor: Colors.GREY_DARK_300 },
});
