import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { appState } from '@/platform/appState';
import { restartOnNewDay } from './loadCheckin';

/** Below the stack. Acts when check-in gains focus, or the app returns to the foreground. */
export function RestartOnNewDay() {
  const dispatch = useModuleDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const restart = useStableCallback(() => dispatch(restartOnNewDay, navigation));
  useEffect(() => {
    if (!isFocused) return;
    return appState.subscribe(state => {
      if (state === 'active') restart();
    });
  }, [isFocused, restart]);
  return null;
}
