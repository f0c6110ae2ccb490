// A header whose row can be collapsed, so that only its children stay, such as the search bar.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { AnimatedView } from '@/hmt/kit/primitives/Box';
import { getHiddenProps } from '@/hmt/kit/primitives/hidden';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { useHeaderDimensions } from './useHeaderDimensions';

interface Props extends Omit<ScreenHeaderProps, 'wrapContent'> {
  collapseContent: boolean;
}

export function CollapsibleHeader({ collapseContent, ...header }: Props) {
  const { height } = useHeaderDimensions();
  const [expansion] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // The native driver can't animate a height.
    const change = { toValue: collapseContent ? 0 : 1, duration: 300, useNativeDriver: false };
    Animated.timing(expansion, change).start();
  }, [collapseContent, expansion]);

  const wrapContent = (row: ReactNode) => (
    <AnimatedView
      {...getHiddenProps(collapseContent)}
      justifyContent="flex-end"
      style={{
        height: expansion.interpolate({ inputRange: [0, 1], outputRange: [height / 2, height] }),
        opacity: expansion,
        overflow: 'hidden',
      }}
    >
      {row}
    </AnimatedView>
  );
  return <ScreenHeader {...header} wrapContent={wrapContent} />;
}
