import type { FlatListProps } from 'react-native';

/** The props of a horizontal list that snaps to its slides. */
export interface SnapStripProps<Slide>
  extends Pick<
    FlatListProps<Slide>,
    | 'data'
    | 'initialScrollIndex'
    | 'keyExtractor'
    | 'onMomentumScrollEnd'
    | 'onScroll'
    | 'renderItem'
    | 'testID'
  > {
  /** The width of one slide with its margins. The strip comes to rest at multiples of it, or at its end. */
  snapInterval: number;
  /** Whenever it changes, the strip jumps to put this slide first. */
  leadingIndex?: number;
  /** Glides there instead of jumping, except at first. */
  animatesLeadingIndex?: boolean;
  /** Space before the first slide. */
  paddingStart?: number;
  /** Space after the last slide. */
  paddingEnd?: number;
}
