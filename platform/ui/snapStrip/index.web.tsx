// The snapping strip in the browser: react-native-web ignores `snapToInterval` and reports no momentum events.
import { useEffect, useRef } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, type ViewStyle } from 'react-native';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import './snapStrip.css';
import type { SnapStripProps } from './types';
import { useLeadingSlide } from './useLeadingSlide';
import { watchStrip } from './watchStrip.web';

export function SnapStrip<Slide>({
  snapInterval,
  paddingStart = 0,
  paddingEnd,
  leadingIndex,
  animatesLeadingIndex,
  onMomentumScrollEnd,
  ...list
}: SnapStripProps<Slide>) {
  const strip = useRef<FlatList<Slide>>(null);
  const leadingSlide = useLeadingSlide(strip, { leadingIndex, snapInterval, animatesLeadingIndex });
  const onRest = useStableCallback((element: HTMLElement) => {
    leadingSlide.onRest(element.scrollLeft);
    onMomentumScrollEnd?.(toScrollEvent(element));
  });
  useEffect(() => {
    const element: HTMLElement | undefined = strip.current?.getScrollableNode();
    return element && watchStrip(element, snapInterval, onRest);
  }, [snapInterval, onRest]);
  return (
    <FlatList
      {...list}
      {...leadingSlide.list}
      {...{ dataSet: { snapStrip: '' } }}
      ref={strip}
      horizontal
      contentContainerStyle={{ paddingStart, paddingEnd }}
      showsHorizontalScrollIndicator={false}
      style={{ scrollPaddingLeft: paddingStart } as ViewStyle}
    />
  );
}

const toScrollEvent = (element: HTMLElement) =>
  ({
    nativeEvent: {
      contentOffset: { x: element.scrollLeft, y: 0 },
      contentSize: { width: element.scrollWidth, height: element.scrollHeight },
      layoutMeasurement: { width: element.clientWidth, height: element.clientHeight },
    },
  }) as NativeSyntheticEvent<NativeScrollEvent>;
