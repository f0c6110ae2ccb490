// Measures the anchor and the box, then renders the box beside the anchor with an arrow between them.
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { Drawing } from '@/platform/ui/drawing';
import { arrow, margin, type Place, place, type Rect, type Size } from './place';
import type { PopoverProps } from './types';

const upward = [
  { type: 'path' as const, d: `M0 ${arrow.height} ${arrow.width / 2} 0 ${arrow.width} ${arrow.height}Z` },
];

const turns = { bottom: '0deg', left: '90deg', top: '180deg', right: '270deg' };

/** The arrow reaches one point into the box, so that no line shows between them. */
const toMiddle = arrow.height / 2 - 1;

function arrowPlace({ placement, x, y, tip }: Place, box: Size) {
  const middle = {
    bottom: { x: x + tip, y: y - toMiddle },
    top: { x: x + tip, y: y + box.height + toMiddle },
    right: { x: x - toMiddle, y: y + tip },
    left: { x: x + box.width + toMiddle, y: y + tip },
  }[placement];
  return {
    left: middle.x - arrow.width / 2,
    top: middle.y - arrow.height / 2,
    transform: [{ rotate: turns[placement] }],
  };
}

interface Props extends Omit<PopoverProps, 'visible' | 'anchor'> {
  anchor: ViewInstance;
  /** Calls back when the anchor may have moved on its own, until the returned function is called. */
  watch?(anchor: ViewInstance, onMove: () => void): () => void;
}

export function AnchoredBox(props: Props) {
  const { anchor, placement, arrowStyle, popoverStyle, backgroundStyle, children, watch } = props;
  const window = useWindowDimensions();
  const corner = useRef<ViewInstance>(null);
  /** The anchor in the window, and the window's corner as seen from here. */
  const [seen, setSeen] = useState<{ anchor: Rect; window: { left: number; top: number } }>();
  const [box, setBox] = useState<Size>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned phone puts the anchor elsewhere
  useEffect(() => {
    const look = () =>
      corner.current?.measureInWindow((left, top) =>
        anchor.measureInWindow((x, y, width, height) =>
          setSeen({ anchor: { x, y, width, height }, window: { left: -left, top: -top } }),
        ),
      );
    look();
    return watch?.(anchor, look);
  }, [anchor, watch, window.width, window.height]);

  const isThere = seen !== undefined && seen.anchor.width > 0 && seen.anchor.height > 0;
  const found = isThere && box ? place(placement, seen.anchor, box, window) : undefined;
  return (
    <>
      <View ref={corner} collapsable={false} style={styles.corner} />
      {isThere && (
        <View style={[styles.window, seen.window, { width: window.width, height: window.height }]}>
          <View style={[StyleSheet.absoluteFill, styles.untouchable, backgroundStyle]} />
          <View
            onLayout={event => setBox(event.nativeEvent.layout)}
            style={[
              styles.box,
              { maxWidth: window.width - 2 * margin },
              popoverStyle,
              found ? { left: found.x, top: found.y } : styles.unplaced,
            ]}
          >
            {children}
          </View>
          {found && box && (
            <View style={[styles.arrow, arrowPlace(found, box)]}>
              <Drawing
                width={arrow.width}
                height={arrow.height}
                fill={String(StyleSheet.flatten(arrowStyle)?.backgroundColor ?? 'transparent')}
                shapes={upward}
              />
            </View>
          )}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', left: 0, top: 0, width: 0, height: 0 },
  window: { position: 'absolute', zIndex: 1, pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  box: { position: 'absolute' },
  unplaced: { opacity: 0 },
  arrow: { position: 'absolute', ...arrow, pointerEvents: 'none' },
});
