// Closes the player's screen, by its button or when playback is over, and reports how the user left it.
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { DeviceUtil } from '@/platform/device';

const reportMinimized = (Source: string) =>
  Analytics.saveEvent({ event: 'AudioPlayerMinimized', attributes: { Source } });

export function useMinimize(navigation: ScreenNavigation, hasAudio: boolean): () => void {
  const wasButtonPressed = useRef(false);
  useFocusEffect(
    useCallback(() => {
      wasButtonPressed.current = false;
      return () => {
        if (!wasButtonPressed.current) reportMinimized(DeviceUtil.os === 'ios' ? 'SwipeDown' : 'BackButton');
      };
    }, []),
  );

  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && !hasAudio) navigation.goBack();
  }, [isFocused, hasAudio, navigation]);

  return () => {
    // A second press while the screen slides away must not close the screen below too.
    if (!navigation.isFocused()) return;
    wasButtonPressed.current = true;
    reportMinimized('MinimizeButton');
    navigation.goBack();
  };
}
