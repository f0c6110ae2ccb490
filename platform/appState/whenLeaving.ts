import { appState } from '@/platform/appState';

/**
 * For an effect that saves something: calls back whenever the user leaves the app, which the phone may close then, and when
 * the returned function ends the effect.
 */
export function whenLeaving(callback: () => void): () => void {
  const unsubscribe = appState.subscribe(state => state === 'background' && callback());
  return () => {
    unsubscribe();
    callback();
  };
}
