import type { ComponentProps } from 'react';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useTheme } from '@/hmt/core/host/theme';
import { PullToRefresh } from '@/platform/ui/pullToRefresh';

interface Props extends Partial<ComponentProps<typeof PullToRefresh>> {
  status: ApiStatus;
}

/** Pull to refresh, for the `refreshControl` of a list or a scroll view. */
export function StatusRefreshControl({ status, onRefresh, ...control }: Props) {
  const { colors } = useTheme();
  const refreshing = status === ApiStatus.Refreshing;
  return (
    <PullToRefresh
      backgroundColor={colors.cardBackground}
      color={colors.primary}
      {...control}
      onRefresh={() => {
        if (!refreshing) onRefresh?.();
      }}
      refreshing={refreshing}
    />
  );
}
