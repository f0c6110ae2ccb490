// The module's toast: one message near the bottom of the screen.
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, type ViewProps } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { type NotificationState, NotificationType } from '@/hmt/core/store/notification';
import {
  hapticNotificationError,
  hapticNotificationSuccess,
  hapticNotificationWarning,
} from '@/hmt/kit/press/haptics';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { ToastActionButton } from '@/hmt/kit/press/ToastActionButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { AnimatedView, Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { Size } from '@/hmt/kit/style/sizes';
import { motion } from '@/platform/ui/animation/motion';
import { useSafeArea } from '@/platform/ui/safeArea';
import { useToastLift } from './bottomBars';

interface Props {
  notification: NotificationState;
  onClose(): void;
  /** The speed of the spring that moves it. */
  transitionSpeed?: number;
  testID?: string;
}

const HIDDEN_OFFSET = 36;
/** Outside a screen there may be a tab bar below it. */
const TAB_BAR_HEIGHT = 50;

const cues = {
  [NotificationType.Success]: hapticNotificationSuccess,
  [NotificationType.Error]: hapticNotificationError,
  [NotificationType.Info]: hapticNotificationWarning,
};

const looks = {
  [NotificationType.Success]: { icon: 'CheckCircleFilled', color: Color.greenDark300 },
  [NotificationType.Error]: { icon: 'Close', color: Color.errorText },
  [NotificationType.Info]: { icon: 'Check', color: Color.yellowDark300 },
} as const;

export function NotificationBar({ notification, onClose, transitionSpeed = 12, testID = '' }: Props) {
  const { isVisible, text, type, bottomOffset = 0, rightAction } = notification;
  const { isDarkMode } = useTheme();
  const { bottom } = useSafeArea();
  const lift = Math.max(bottomOffset, useToastLift());
  const isInScreen = useContext(NavigationContext) !== undefined;
  const [presence] = useState(() => new Animated.Value(isVisible ? 1 : 0));
  useCue(notification);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a toast of another kind springs anew.
  useEffect(() => {
    Animated.spring(presence, { toValue: isVisible ? 1 : 0, speed: transitionSpeed, ...motion }).start();
  }, [isVisible, type, transitionSpeed, presence]);

  const { icon, color } = looks[type];
  const kindColor = isDarkMode && color === Color.greenDark300 ? Color.green : color;
  const kindIcon = <IconButton diameter={18} fill={kindColor} name={icon} testID={`${testID}CloseIcon`} />;
  const offset = presence.interpolate({ inputRange: [0, 1], outputRange: [HIDDEN_OFFSET, 0] });
  return (
    // Below the screen, the hidden bar would let the browser scroll the whole screen up.
    <Box fullScreen pointerEvents="box-none" style={styles.clipping} zIndex={2}>
      <AnimatedView
        bottom={Size.md + lift + (isInScreen ? 0 : bottom + TAB_BAR_HEIGHT)}
        fullWidth
        paddingHorizontal="screen"
        pointerEvents={isVisible ? 'box-none' : 'none'}
        position="absolute"
        role="status"
        style={{ opacity: presence, transform: [{ translateY: offset }] }}
      >
        <Box
          alignItems="center"
          aria-hidden={!isVisible || undefined}
          backgroundColor={isDarkMode ? Color.greyDark300 : Color.white}
          borderColor={isDarkMode ? Color.cardBackground : Color.greyLight300}
          borderRadius={6}
          borderWidth={StyleSheet.hairlineWidth}
          elevation={2}
          horizontal
          importantForAccessibility={isVisible ? 'auto' : 'no-hide-descendants'}
          // Only browsers know this one: it keeps the keyboard out.
          {...({ inert: !isVisible } as ViewProps)}
        >
          {/* Beside the action, since a button can't hold another one. */}
          <Touchable
            accessibilityHint="Closes the message"
            activeType="opacity"
            alignItems="center"
            flex
            horizontal
            justifyContent="space-between"
            onPress={onClose}
            paddingHorizontal
            paddingVertical={12}
            testID={testID}
          >
            {rightAction && kindIcon}
            <Box flex marginLeft={rightAction ? 'sm' : 0}>
              <KitText
                color={rightAction ? Color.primaryText : kindColor}
                testID={`${testID}Text`}
                type="text9"
              >
                {text}
              </KitText>
            </Box>
            {!rightAction && kindIcon}
          </Touchable>
          {rightAction && <ToastActionButton action={rightAction} onClose={onClose} />}
        </Box>
      </AnimatedView>
    </Box>
  );
}

const styles = StyleSheet.create({ clipping: { overflow: 'hidden' } });

/** Every mounted stack has a bar, and so can a modal, but only one of them gives the cue. */
const cued = new WeakSet<NotificationState>();

/** Announces each toast, and vibrates unless it only replaces one of the same kind. */
function useCue(notification: NotificationState) {
  const visibleType = useRef<NotificationType>(undefined);
  useEffect(() => {
    const { isVisible, text, type } = notification;
    const isOfNewKind = visibleType.current !== type;
    visibleType.current = isVisible ? type : undefined;
    if (!isVisible || cued.has(notification)) return;
    cued.add(notification);
    AccessibilityInfo.announceForAccessibility(text);
    if (isOfNewKind) cues[type]();
  }, [notification]);
}
