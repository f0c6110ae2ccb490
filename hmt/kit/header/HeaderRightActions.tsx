// The right slot of a screen's header.
import { memo, type ReactNode } from 'react';
import { useHMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { Box } from '@/hmt/kit/primitives/Box';
import { Size } from '@/hmt/kit/style/sizes';
import { useShouldShowProfileButton } from './useCanGoBack';

interface Props {
  rightActions?: ReactNode;
  forceBackEnabled?: boolean;
}

export const HeaderRightActions = memo(function HeaderRightActions({
  rightActions,
  forceBackEnabled,
}: Props) {
  const { renderProfileButton } = useHMTModuleInstanceContext();
  const hasProfileButton = useShouldShowProfileButton(forceBackEnabled);
  return (
    <Box alignItems="center" horizontal justifyContent="flex-end" minWidth={40} style={{ gap: Size.sm }}>
      {rightActions}
      {hasProfileButton && (
        // The host's button has room of its own before the screen's edge.
        <Box marginRight={-Size.md}>{renderProfileButton()}</Box>
      )}
    </Box>
  );
});
