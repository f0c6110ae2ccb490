// The header that every screen of the module renders, since its stacks have none.
import { memo, type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import type { Animated, LayoutChangeEvent } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { AnimatedView, Box } from '@/hmt/kit/primitives/Box';
import type { IconFill } from '@/hmt/kit/primitives/KitIcon';
import { AnimatedText, KitText } from '@/hmt/kit/primitives/KitText';
import { isAndroid } from '@/hmt/kit/style/platform';
import { Size } from '@/hmt/kit/style/sizes';
import { network } from '@/platform/network';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { type BackProps, HeaderBackButton } from './HeaderBackButton';
import { HeaderRightActions } from './HeaderRightActions';
import { HeaderColorsProvider } from './headerColors';
import { useCanGoBack } from './useCanGoBack';
import { useHeaderDimensions } from './useHeaderDimensions';

type Opacity = number | Animated.Value | Animated.AnimatedInterpolation<number>;

export interface ScreenHeaderProps extends BackProps {
  title?: string;
  rightActions?: ReactNode;
  /** Leaves out the room for the status bar. */
  ignoreSafeArea?: boolean;
  /** For a screen whose header fades in while it scrolls. */
  transitionConfig?: { backgroundOpacity?: Opacity; titleOpacity?: Opacity; iconColor?: IconFill };
  /** Gives what is rendered in place of the header's row. */
  wrapContent?: (row: ReactNode) => ReactNode;
  testID?: string;
  /** Below the header's row, such as a search bar. */
  children?: ReactNode;
}

export const ScreenHeader = memo(function ScreenHeader({
  title = '',
  rightActions,
  ignoreSafeArea = false,
  transitionConfig: { backgroundOpacity = 1, titleOpacity = 1, iconColor = Color.headerTint } = {},
  wrapContent = row => row,
  testID,
  children,
  ...back
}: ScreenHeaderProps) {
  const isOffline = useIsOffline();
  const colors = useMemo(
    () => ({
      textColor: Color.headerTint,
      iconColor,
      buttonColor: Color.headerTint,
      backgroundColor: Color.headerBackground,
    }),
    [iconColor],
  );
  const { height, baseHeight } = useHeaderDimensions(ignoreSafeArea);
  const [actionsWidth, setActionsWidth] = useState(0);
  const measureActions = ({ nativeEvent }: LayoutChangeEvent) => setActionsWidth(nativeEvent.layout.width);
  return (
    <HeaderColorsProvider value={colors}>
      <Box zIndex={1}>
        <Box>
          {isOffline && <OfflineGradient height={height} />}
          <AnimatedView
            backgroundColor={colors.backgroundColor}
            elevation={isAndroid() ? 1 : 0}
            fullScreen
            opacity={backgroundOpacity as number}
          />
          <Box testID={testID}>
            {wrapContent(
              <Box height={height} justifyContent="flex-end">
                <Box
                  alignItems="center"
                  height={baseHeight}
                  horizontal
                  justifyContent="space-between"
                  paddingHorizontal
                >
                  <Box alignItems="flex-start" minWidth={40}>
                    <HeaderBackButton {...back} />
                  </Box>
                  {title !== '' && (
                    <HeaderTitle {...back} actionsWidth={actionsWidth} opacity={titleOpacity} title={title} />
                  )}
                  <HeaderRightActions
                    forceBackEnabled={back.forceBackEnabled}
                    onLayout={measureActions}
                    rightActions={rightActions}
                  />
                </Box>
              </Box>,
            )}
            {children}
          </Box>
        </Box>
        {isOffline && <OfflineBanner />}
      </Box>
    </HeaderColorsProvider>
  );
});

/** False until it is known. */
function useIsOffline(): boolean {
  const [isConnected, setIsConnected] = useState<boolean>();
  // Before the first paint, since the offline banner moves the screen down.
  useLayoutEffect(() => network.subscribe(setIsConnected), []);
  return isConnected === false;
}

interface TitleProps extends Pick<BackProps, 'forceBackEnabled' | 'leftActions'> {
  title: string;
  opacity: Opacity;
  actionsWidth: number;
}

/** Lies over the bar, so that it is centered on an iPhone whatever is beside it. */
function HeaderTitle({ title, opacity, actionsWidth, forceBackEnabled, leftActions }: TitleProps) {
  const canGoBack = useCanGoBack(forceBackEnabled);
  const right = Math.max(48, Size.md + actionsWidth + Size.sm);
  const androidLeft = canGoBack || leftActions ? 64 : 16;
  return (
    <Box
      bottom={0}
      justifyContent="center"
      left={isAndroid() ? androidLeft : right}
      pointerEvents="none"
      position="absolute"
      right={right}
      top={0}
    >
      <AnimatedText
        accessibilityRole="header"
        align={isAndroid() ? 'left' : 'center'}
        aria-level={1}
        color={Color.headerTint}
        fontWeight={isAndroid() ? 'bold' : 'light'}
        numberOfLines={1}
        style={{ opacity }}
        type="text6"
      >
        {title}
      </AnimatedText>
    </Box>
  );
}

const offlineColor = '#4d4d4d';

const offlineShade: Shape = {
  type: 'definitions',
  shapes: [
    {
      type: 'linearGradient',
      id: 'shade',
      x1: '0%',
      y1: '0%',
      x2: '0%',
      y2: '100%',
      shapes: [
        { type: 'stop', offset: '0%', stopColor: '#000000' },
        { type: 'stop', offset: '100%', stopColor: offlineColor },
      ],
    },
  ],
};

/** Wider than any screen; the rest is cut off. */
const WIDTH = 5000;

/** Shows through a header without a background. */
const OfflineGradient = ({ height }: { height: number }) => (
  <Box backgroundColor={offlineColor} fullScreen style={{ overflow: 'hidden' }}>
    <Drawing
      height={height}
      shapes={[offlineShade, { type: 'rect', width: WIDTH, height, fill: 'url(#shade)' }]}
      width="100%"
    />
  </Box>
);

const OfflineBanner = () => (
  <Box accessibilityRole="alert" backgroundColor={offlineColor} padding zIndex={2}>
    <KitText align="center" color={Color.white} type="text9">
      No Internet Connection
    </KitText>
  </Box>
);
