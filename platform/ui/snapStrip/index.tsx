// The snapping strip on phones, whose scroll views snap by themselves.
import { FlatList } from 'react-native';
import type { SnapStripComponent } from './types';

export const SnapStrip: SnapStripComponent = ({ snapInterval, paddingStart, paddingEnd, ...list }) => (
  <FlatList
    {...list}
    horizontal
    contentContainerStyle={{ paddingStart, paddingEnd }}
    decelerationRate="fast"
    showsHorizontalScrollIndicator={false}
    snapToInterval={snapInterval}
  />
);
