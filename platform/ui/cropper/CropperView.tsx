// The cropper's screen: the user drags and zooms an image under a fixed frame. It is dark in both themes.
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';
import { Drawing } from '@/platform/ui/drawing';
import { CachedPicture } from '@/platform/ui/picture';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Slider } from '@/platform/ui/slider';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { centerOf, constrain, fitInto, getFramedSize, maxZoom, type Region, toRegion } from './geometry';
import type { Size } from './types';
import { useStageInput } from './useStageInput';

interface Props {
  uri: string;
  /** In pixels. */
  imageSize: Size;
  /** Gives the frame its aspect ratio. */
  shape: Size;
  hasCircleOverlay?: boolean;
  /** The part that was chosen is being saved. */
  isSaving?: boolean;
  onCancel(): void;
  /**
   * Gets the framed part in whole pixels of the image. The view doesn't close itself: its owner
   * does that, and sets `isSaving` until then.
   */
  onChoose(region: Region): void;
}

/**
 * Points kept free on each side of the frame. The stage's minimum height is six times this, 120,
 * so at least 80 remain for the frame.
 */
const margin = 20;

/** The image is laid out at this zoom and scaled from there, so it stays sharp without being decoded again. */
const layoutZoom = 2;

/**
 * Keeps what is framed as a center in image pixels and a zoom, not in points, so a stage that
 * changes size still shows the same center and zoom. Dragging, keys, wheel and slider all change
 * it through `constrain`, which keeps the frame filled, and Choose turns it into a region.
 */
export function CropperView({
  uri,
  imageSize,
  shape,
  hasCircleOverlay = false,
  isSaving = false,
  onCancel,
  onChoose,
}: Props) {
  const { top, bottom } = useSafeArea();
  // Unknown until the first layout. The image and the mask are drawn only after that.
  const [stage, setStage] = useState<Size>();
  // Read once, on mounting: a later `imageSize` wouldn't center the image again.
  const [framing, setFraming] = useState(() => centerOf(imageSize));

  const frame =
    stage && fitInto({ width: stage.width - 2 * margin, height: stage.height - 2 * margin }, shape);
  // The scale on screen at a zoom. With a frame 300 wide and a square shape over an image of 1200
  // by 600, it is 300 / 600 = 0.5 at zoom 1, and 1 at zoom 2.
  const pointsPerPixel = (zoom: number) => (frame?.width ?? 1) / getFramedSize(imageSize, shape, zoom).width;

  // The updater function gets the latest framing, so several moves that arrive before the next
  // render add up.
  const input = useStageInput(({ dx = 0, dy = 0, scale = 1 }) =>
    setFraming(({ x, y, zoom }) => {
      // An image that follows the finger to the right brings pixels further left under the frame,
      // hence the subtraction. At 0.5 points per pixel, 50 points to the right lower x by 100.
      const points = pointsPerPixel(zoom);
      return constrain({ x: x - dx / points, y: y - dy / points, zoom: zoom * scale }, imageSize, shape);
    }),
  );

  // The `layers` style centers the image on the stage, so the translation is the distance from the
  // framed point to the image's center. It comes before the scale, so it counts in screen points
  // and isn't scaled itself. At 0.5 points per pixel, x = 500 in an image 1200 wide moves it (600
  // - 500) * 0.5 = 50 points to the right.
  const imageStyle = {
    width: imageSize.width * pointsPerPixel(layoutZoom),
    height: imageSize.height * pointsPerPixel(layoutZoom),
    transform: [
      { translateX: (imageSize.width / 2 - framing.x) * pointsPerPixel(framing.zoom) },
      { translateY: (imageSize.height / 2 - framing.y) * pointsPerPixel(framing.zoom) },
      { scale: framing.zoom / layoutZoom },
    ],
  };

  // While saving, the spinner replaces both buttons, so Choose can't be pressed twice. The
  // slider's value is the zoom less 1, at most 4.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <Text accessibilityRole="header" style={styles.title}>
        Move and scale
      </Text>
      <View
        {...input}
        accessible
        role="img"
        aria-label="Picture. Drag it, or use the arrow keys."
        tabIndex={0}
        onLayout={({ nativeEvent: { layout } }) => setStage({ width: layout.width, height: layout.height })}
        style={styles.stage}
      >
        {stage && frame && (
          <View style={styles.layers}>
            <View style={imageStyle}>
              <CachedPicture source={{ uri }} style={StyleSheet.absoluteFill} />
            </View>
            <Mask stage={stage} frame={frame} isRound={hasCircleOverlay} />
          </View>
        )}
      </View>
      <Slider
        accessibilityLabel="Zoom"
        accessibilityValueText={`${Math.round(framing.zoom * 100)}%`}
        value={framing.zoom - 1}
        maximumValue={maxZoom - 1}
        onValueChange={value => setFraming(last => constrain({ ...last, zoom: value + 1 }, imageSize, shape))}
        minimumTrackTintColor="white"
        maximumTrackTintColor="gray"
        thumbTintColor="white"
        thumbSize={20}
        style={styles.slider}
      />
      <View style={styles.buttons}>
        {isSaving ? (
          <ActivityIndicator accessibilityLabel="Saving" color="white" style={styles.spinner} />
        ) : (
          <>
            <Button label="Cancel" onPress={onCancel} />
            <Button label="Choose" onPress={() => onChoose(toRegion(framing, imageSize, shape))} />
          </>
        )}
      </View>
    </View>
  );
}

/** Dims everything outside the frame. */
function Mask({ stage, frame, isRound }: { stage: Size; frame: Size; isRound: boolean }) {
  const { width, height } = frame;
  const left = (stage.width - width) / 2;
  // Half an ellipse without its end point, which `outline` adds twice: once to go right across the
  // width and once to come back. A single SVG arc that ends where it starts draws nothing.
  const arc = `a${width / 2} ${height / 2} 0 0 0`;
  const outline = isRound
    ? `M${left} ${stage.height / 2}${arc} ${width} 0${arc} ${-width} 0z`
    : `M${left} ${(stage.height - height) / 2}h${width}v${height}h${-width}z`;
  // The stage's rectangle and the frame's outline form one path. With the even-odd rule the area
  // inside both stays unfilled, whichever way the outline runs.
  const outside = `M0 0H${stage.width}V${stage.height}H0z${outline}`;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Drawing
        {...stage}
        shapes={[
          { type: 'path', d: outside, fill: 'black', fillOpacity: 0.6, fillRule: 'evenodd' },
          { type: 'path', d: outline, fill: 'none', stroke: 'white', strokeWidth: 1.5 },
        ]}
      />
    </View>
  );
}

const Button = ({ label, onPress }: { label: string; onPress(): void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Text style={styles.label}>{label}</Text>
  </TouchableOpacity>
);

/** CSS, which phones ignore. Without `touchAction` a touch screen's browser would pan and zoom the page. */
const browserStage = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  title: { padding: 16, textAlign: 'center', fontSize: 17, fontWeight: '600', color: 'white' },
  stage: { flex: 1, minHeight: 6 * margin, overflow: 'hidden', ...browserStage },
  layers: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  slider: { marginTop: 12, marginHorizontal: 2 * margin },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', padding: 4 },
  button: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 16 },
  spinner: { minHeight: 52, flex: 1 },
  label: { fontSize: 17, fontWeight: '600', color: 'white' },
});
