// The module's only pressable. Everything that can be pressed is made of it.
import { type ComponentProps, use } from 'react';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { Box, type BoxStyleProps, boxStyleProps } from '@/hmt/kit/primitives/Box';
import { MIN_TOUCH_SIZE } from '@/hmt/kit/style/sizes';
import { useStyleProps } from '@/hmt/kit/style/styleProps';
import { useThrottledFunction } from '@/lib/hooks/useThrottledFunction';
import type { ImpactStrength } from '@/platform/haptics/types';
import { PressDownTouchable } from '@/platform/ui/pressDown';
import type { PressDownLook } from '@/platform/ui/pressDown/types';
import { TouchableOpacity } from '@/platform/ui/touch';
import { hapticImpact } from './haptics';
import { useRowActions } from './rowActions';
import { RowUseContext } from './rowUse';

/** The event that a press sends before its handler runs. Without an ID nothing is sent. */
export interface AnalyticsProps {
  analyticsID?: string;
  /** The record that the control acts on. */
  analyticsEntityId?: number | string | null;
  analyticsAttributes?: Record<string, string>;
  analyticsMetrics?: Record<string, number>;
}

export type PressFeedback = 'depress' | 'opacity' | 'haptic';

type PlatformProps = Omit<ComponentProps<typeof TouchableOpacity>, keyof BoxStyleProps | 'minTouchSize'>;

export interface TouchableProps extends PlatformProps, BoxStyleProps, AnalyticsProps, PressDownLook {
  /** "depress" needs one of the `active…` props below to show anything. */
  activeType?: PressFeedback;
  /** The strength of the feedback "haptic". */
  hapticType?: ImpactStrength;
  /** Presses within this time of the last one are taken for a double tap, and ignored. In milliseconds. */
  pressInterval?: number;
  disabled?: boolean;
}

/** Without a handler it is a plain view, which doesn't react to a long press either. */
export const Touchable = (props: TouchableProps) =>
  props.onPress ? <Pressable {...props} /> : <Plain {...props} />;

function Plain({
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  hitSlop,
  activeOpacity,
  activeType,
  hapticType,
  pressInterval,
  disabled,
  activeScale,
  activeScaleX,
  activeScaleY,
  activeTranslateY,
  analyticsID,
  analyticsEntityId,
  analyticsAttributes,
  analyticsMetrics,
  ...view
}: TouchableProps) {
  return <Box {...view} />;
}

function Pressable({
  onPress,
  activeType = 'depress',
  hapticType = 'light',
  pressInterval,
  disabled = false,
  activeScale,
  activeScaleX,
  activeScaleY,
  activeTranslateY,
  analyticsID,
  analyticsEntityId,
  analyticsAttributes,
  analyticsMetrics,
  ...props
}: TouchableProps) {
  const noteUse = use(RowUseContext);
  const press = useThrottledFunction((event: Parameters<NonNullable<typeof onPress>>[0]) => {
    if (disabled) return;
    noteUse();
    if (analyticsID) {
      AppConfig.sendAnalyticsEvent(analyticsID, analyticsEntityId, analyticsAttributes, analyticsMetrics);
    }
    if (activeType === 'haptic') hapticImpact(hapticType);
    onPress?.(event);
  }, pressInterval);
  const touchable = {
    accessibilityRole: 'button',
    ...useRowActions(),
    minTouchSize: MIN_TOUCH_SIZE,
    ...useStyleProps(props, boxStyleProps),
    disabled,
    onPress: press,
  } as const;
  if (activeType === 'opacity') return <TouchableOpacity {...touchable} />;
  if (activeType === 'haptic') return <TouchableOpacity {...touchable} activeOpacity={1} />;
  const look = { activeScale, activeScaleX, activeScaleY, activeTranslateY };
  return <PressDownTouchable {...touchable} {...look} />;
}
