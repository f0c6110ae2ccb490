// Hook that makes a strip jump to the slide that is to come first.
import { type RefObject, useEffect, useRef } from 'react';
import type { FlatList, FlatListProps } from 'react-native';
import type { SnapStripProps } from './types';

type Options = Pick<SnapStripProps<unknown>, 'leadingIndex' | 'snapInterval' | 'animatesLeadingIndex'>;

interface LeadingSlide<Slide> {
  /** Props for the strip's list. */
  list: Pick<FlatListProps<Slide>, 'getItemLayout' | 'onContentSizeChange'>;
  /** To be called when the user's swipe has come to rest. */
  onRest(offset: number): void;
}

export function useLeadingSlide<Slide>(
  list: RefObject<FlatList<Slide> | null>,
  { leadingIndex, snapInterval, animatesLeadingIndex = false }: Options,
): LeadingSlide<Slide> {
  const offset = leadingIndex === undefined ? undefined : leadingIndex * snapInterval;
  const wasShown = useRef(false);
  /** Where the user has left the strip, until something else moves it. */
  const rest = useRef<number>(undefined);
  const contentWidth = useRef(0);
  const scrollTo = (to: number, animated: boolean) => {
    rest.current = undefined;
    list.current?.scrollToOffset({ offset: to, animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the strip moves only when its leading slide changes
  useEffect(() => {
    const animated = animatesLeadingIndex && wasShown.current;
    wasShown.current = true;
    if (offset === undefined) return;
    // The caller follows the user, who may be on the way to the next slide by now.
    if (rest.current !== undefined && Math.abs(rest.current - offset) < 1) return;
    scrollTo(offset, animated);
  }, [offset, animatesLeadingIndex]);
  return {
    onRest(at) {
      rest.current = at;
    },
    list:
      offset === undefined
        ? {}
        : {
            getItemLayout: (_, slide) => ({
              index: slide,
              length: snapInterval,
              offset: slide * snapInterval,
            }),
            // On a phone, a list that isn't laid out yet ignores the jump. A new height alone moves no slide.
            onContentSizeChange(width) {
              if (width === contentWidth.current) return;
              contentWidth.current = width;
              scrollTo(offset, false);
            },
          },
  };
}
