// The left slot of a screen's header.
import { useIsFocused } from '@react-navigation/native';
import { memo, type ReactNode, useEffect } from 'react';
import { useNavigation, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { back } from '@/platform/back';
import { HeaderIcon } from './HeaderIcon';
import { useCanGoBack } from './useCanGoBack';

export interface BackProps {
  /** Null hides the back button. */
  backIcon?: IconName | null;
  /** Shows the back button also on a stack's first screen. */
  forceBackEnabled?: boolean;
  /** Takes the back button's place. Null leaves the slot empty. */
  leftActions?: ReactNode;
  /** Runs before the screen is left, also by the back key. If it resolves to false, the screen stays. */
  onBack?: () => unknown;
}

export const HeaderBackButton = memo(function HeaderBackButton({
  backIcon,
  forceBackEnabled,
  leftActions,
  onBack,
}: BackProps) {
  const navigation = useNavigation();
  const canGoBack = useCanGoBack(forceBackEnabled);
  const isModal = useNavigationParam('isModal', false);

  const leave = useStableCallback(async () => {
    if (onBack && (await onBack()) === false) return;
    // By then somebody may have left the screen already.
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  });
  useBackKey(onBack !== undefined, () => {
    if (!navigation.canGoBack()) return false;
    leave();
    return true;
  });

  if (leftActions !== undefined) return leftActions;
  if (!canGoBack || backIcon === null) return null;
  const name = backIcon ?? (isModal ? 'Close' : 'BackArrow');
  return (
    <HeaderIcon
      accessibilityLabel={name === 'Close' ? 'Close' : 'Back'}
      name={name}
      onPress={leave}
      testID="headerBackButton"
    />
  );
});

/** Takes the back key while the screen is focused. `deal` tells whether it has dealt with the press. */
function useBackKey(isWanted: boolean, deal: () => boolean) {
  const isFocused = useIsFocused();
  const dealLatest = useStableCallback(deal);
  useEffect(() => {
    if (isWanted && isFocused) return back.subscribe(dealLatest);
  }, [isWanted, isFocused, dealLatest]);
}
