import { useCallback, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

/** A view's measured layout, all zeros at first, and its `onLayout`. Later layouts are ignored if `firstOnly`. */
export function useLayout(
  firstOnly = true,
): [layout: LayoutRectangle, onLayout: (event: LayoutChangeEvent) => void] {
  const [layout, setLayout] = useState<LayoutRectangle>();
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { height, width, x, y } = nativeEvent.layout;
      setLayout(last => (last && firstOnly ? last : { height, width, x, y }));
    },
    [firstOnly],
  );
  return [layout ?? unmeasured, onLayout];
}

const unmeasured: LayoutRectangle = { height: 0, width: 0, x: 0, y: 0 };
