// A scrolling screen whose header changes while it scrolls.
import { type ReactNode, useState } from 'react';
import { Animated } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { ScreenHeader, type ScreenHeaderProps } from '@/hmt/kit/header/ScreenHeader';
import { Box } from '@/hmt/kit/primitives/Box';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';

export type HeaderTransition = NonNullable<ScreenHeaderProps['transitionConfig']>;

interface Props {
  /** With a `backgroundOpacity` the header floats over the content; otherwise it lies above it. */
  getTransitionConfig(scrollY: Animated.Value): HeaderTransition;
  headerProps?: ScreenHeaderProps;
  /** Behind the content. */
  backgroundColor?: Color;
  /** Gets the vertical scroll offset. */
  scrollY?: Animated.Value;
  children?: ReactNode;
}

export function HeaderTransitionScrollView({
  getTransitionConfig,
  headerProps,
  backgroundColor = Color.background,
  scrollY,
  children,
}: Props) {
  const { colors } = useTheme();
  // The initializer makes one value for the component's whole life; a new one in each render would
  // lose the offset. It is made even if `scrollY` is given, since hooks can't be skipped.
  const [ownScrollY] = useState(() => new Animated.Value(0));
  const offset = scrollY ?? ownScrollY;
  const transitionConfig = getTransitionConfig(offset);
  // Whether the key is there counts, not its value, so an opacity that is 0 at the top floats too.
  const isFloating = transitionConfig.backgroundOpacity !== undefined;
  // An absolute header takes no room, so the content starts at the top edge beneath it; the
  // `zIndex` keeps it above the scroll view that follows. Each scroll event writes the offset into
  // the animated value, which moves whatever `getTransitionConfig` derived from it without a new
  // render here. The minimum height lets the background fill the screen under short content.
  return (
    <Box flex>
      <Box fullWidth position={isFloating ? 'absolute' : 'relative'} top={0} zIndex={999}>
        <ScreenHeader {...headerProps} transitionConfig={transitionConfig} />
      </Box>
      <KeyboardAwareScroll
        contentContainerStyle={{
          backgroundColor: colors[backgroundColor],
          minHeight: '100%',
          paddingBottom: 48,
        }}
        nestedScrollEnabled
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.y)}
        scrollEventThrottle={1}
        showsVerticalScrollIndicator={false}
      >
        {children}
      </KeyboardAwareScroll>
    </Box>
  );
}
