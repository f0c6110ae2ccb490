import { useCallback } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { delay } from '@/lib/async/delay';
import { useNavigation } from './hooks';
import { NavigationState } from './NavigationState';
import type { ModuleRouteName, SomeParams } from './routes';

/** How long further navigation is ignored, in milliseconds. */
const LOCK_TIME = 300;

const isPressEvent = (argument: object): argument is GestureResponderEvent => 'target' in argument;

/**
 * A press handler that opens a route. It may also be called with further params. "navigate" returns to a screen of
 * that name if the stack has one; "replace" puts the new one in place of this screen.
 */
export function useRoute<Name extends ModuleRouteName>(
  routeName: Name | '' | undefined,
  params?: SomeParams<Name>,
  method: 'navigate' | 'replace' = 'navigate',
  lock = LOCK_TIME,
): (eventOrParams?: GestureResponderEvent | SomeParams<Name>) => Promise<void> {
  const navigation = useNavigation();
  return useCallback(
    async eventOrParams => {
      if (NavigationState.isNavigating || !routeName) return;
      const more = eventOrParams && !isPressEvent(eventOrParams) ? eventOrParams : {};
      const all = { ...params, ...more };
      navigation[method](routeName, Object.keys(all).length ? (all as SomeParams<Name>) : undefined);
      if (lock <= 0) return;
      NavigationState.isNavigating = true;
      await delay(lock);
      NavigationState.isNavigating = false;
    },
    [navigation, routeName, params, method, lock],
  );
}
