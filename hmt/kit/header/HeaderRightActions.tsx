// The right slot of a screen's header.
import { memo, type ReactNode } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useHMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { Box } from '@/hmt/kit/primitives/Box';
import { Size } from '@/hmt/kit/style/sizes';
import { useShouldShowProfileButton } from './useCanGoBack';

interface Props {
  onLayout?: (event: LayoutChangeEvent) => void;
  rightActions?: ReactNode;
  forceBackEnabled?: boolean;
}

export const HeaderRightActions = memo(function HeaderRightActions({
  onLayout,
  rightActions,
  forceBackEnabled,
}: Props) {
  const { renderProfileButton } = useHMTModuleInstanceContext();
  const hasProfileButton = useShouldShowProfileButton(forceBackEnabled);
  return (
    <Box alignItems="flex-end" minWidth={40}>
      <Box alignItems="center" horizontal onLayout={onLayout} style={{ gap: Size.sm }}>
        {rightActions}
        {hasProfileButton && (
          // The host's button has room of its own before the screen's edge.
          <Box marginRight={-Size.md}>{renderProfileButton()}</Box>
        )}
      </Box>
    </Box>
  );
});
