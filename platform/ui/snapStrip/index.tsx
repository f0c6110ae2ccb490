// The snapping strip on phones, whose scroll views snap by themselves.
import { useRef } from 'react';
import { FlatList } from 'react-native';
import type { SnapStripProps } from './types';
import { useLeadingSlide } from './useLeadingSlide';

export function SnapStrip<Slide>({
  snapInterval,
  paddingStart,
  paddingEnd,
  leadingIndex,
  animatesLeadingIndex,
  onMomentumScrollEnd,
  ...list
}: SnapStripProps<Slide>) {
  const strip = useRef<FlatList<Slide>>(null);
  const leadingSlide = useLeadingSlide(strip, { leadingIndex, snapInterval, animatesLeadingIndex });
  return (
    <FlatList
      {...list}
      {...leadingSlide.list}
      onMomentumScrollEnd={event => {
        leadingSlide.onRest(event.nativeEvent.contentOffset.x);
        onMomentumScrollEnd?.(event);
      }}
      ref={strip}
      horizontal
      contentContainerStyle={{ paddingStart, paddingEnd }}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      snapToInterval={snapInterval}
    />
  );
}
