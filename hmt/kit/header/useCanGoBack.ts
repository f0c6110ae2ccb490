import { useHMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { useIsFirstInStack } from '@/hmt/kit/navigation/hooks';

/** Whether a screen's header has a back button: on a stack's first screen only if the host allows it. */
export function useCanGoBack(force = false): boolean {
  const isFirst = useIsFirstInStack();
  const { isBackEnabled } = useHMTModuleInstanceContext();
  return force || !isFirst || isBackEnabled;
}

/** The host's profile button is shown on the screens without a back button. */
export const useShouldShowProfileButton = (force = false): boolean => !useCanGoBack(force);
