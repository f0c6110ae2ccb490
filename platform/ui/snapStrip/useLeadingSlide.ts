// Hook that makes a strip jump to the slide that is to come first. Returns props for its list.
import { type RefObject, useEffect, useRef } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

export function useLeadingSlide<Slide>(
  list: RefObject<FlatList<Slide> | null>,
  index: number | undefined,
  snapInterval: number,
  isAnimated = false,
): Pick<FlatListProps<Slide>, 'getItemLayout' | 'onContentSizeChange'> {
  const offset = index === undefined ? undefined : index * snapInterval;
  const wasShown = useRef(false);
  useEffect(() => {
    const animated = isAnimated && wasShown.current;
    wasShown.current = true;
    if (offset !== undefined) list.current?.scrollToOffset({ offset, animated });
  }, [list, offset, isAnimated]);
  if (offset === undefined) return {};
  return {
    getItemLayout: (_, slide) => ({ index: slide, length: snapInterval, offset: slide * snapInterval }),
    // On a phone, a list that isn't laid out yet ignores the jump.
    onContentSizeChange: () => list.current?.scrollToOffset({ offset, animated: false }),
  };
}
