// Shows the store's toast. Render it once per screen, after the screen's content.
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { closeBottomToast, getBottomToast } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { SnackbarBottom } from '@/app/design/sheets/SnackbarBottom';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { SwipeableToast } from './SwipeableToast';

export function BottomToast() {
  const dispatch = useAppDispatch();
  const toast = useAppSelector(getBottomToast);
  const primaryColor = useAppSelector(getAppPrimaryColor);
  const isFocused = useIsFocused();
  const isVisible = toast?.isVisible ?? false;

  const close = useStableCallback(() => {
    if (isVisible) dispatch(closeBottomToast());
  });
  // A toast never survives a change of screen.
  useFocusEffect(useCallback(() => close, [close]));

  const announcement = isVisible && isFocused ? toast?.message : undefined;
  useEffect(() => {
    if (announcement) AccessibilityInfo.announceForAccessibility(announcement);
  }, [announcement]);

  if (!toast) return null;
  const runAction = () => {
    if (toast.onPressAction) dispatch(toast.onPressAction);
    close();
  };
  return (
    <SwipeableToast isVisible={isVisible} dismissAction={close}>
      <SnackbarBottom
        mainText={toast.message}
        actionText={toast.actionText}
        svgIconName={toast.svgIconName}
        appPrimaryColor={primaryColor}
        actionOnPress={runAction}
      />
    </SwipeableToast>
  );
}
