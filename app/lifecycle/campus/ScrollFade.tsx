import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Drawing } from '@/platform/ui/drawing';

const height = 32;
/** Wider than any screen; what overflows is clipped. */
const width = 5000;

/** Gradient overlay that fades out the bottom of a list. It ignores touches. */
export function ScrollFade() {
  // That of the page: any other would show as a band below a short list.
  const color = roleOr(useTheme().themeColors.background.default, Colors.GREY_LIGHT_400);
  return (
    <View pointerEvents="none" style={styles.band}>
      <Drawing
        width="100%"
        height={2 * height}
        shapes={[
          {
            type: 'definitions',
            shapes: [
              {
                type: 'linearGradient',
                id: 'fade',
                x1: '0%',
                y1: '0%',
                x2: '0%',
                y2: '100%',
                shapes: [
                  { type: 'stop', offset: '0%', stopColor: color, stopOpacity: 0 },
                  { type: 'stop', offset: '50%', stopColor: color },
                  { type: 'stop', offset: '100%', stopColor: color, stopOpacity: 0 },
                ],
              },
            ],
          },
          { type: 'rect', width, height: 2 * height, fill: 'url(#fade)' },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: -height, left: 0, right: 0, height: 2 * height, overflow: 'hidden' },
});
