// The public needs that the user has signed up for.
import { useCallback } from 'react';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { ActionBarType, useSetActionBarType } from './ActionBarContext';
import { SuccessNeedCell } from './SuccessNeedCell';
import { usePublicNeedsHome } from './usePublicNeedsHome';
import { useUpcomingNeeds } from './useUpcomingNeeds';

export function UpcomingNeedsScreen() {
  useSetActionBarType(ActionBarType.hidden);
  const [meta, load] = useUpcomingNeeds();
  const isEmpty = meta.status === ApiStatus.Success && meta.items.length === 0;
  const goHome = usePublicNeedsHome();
  useScreenFocus(
    useCallback(() => {
      if (isEmpty) goHome();
    }, [isEmpty, goHome]),
  );
  return (
    <>
      <ScreenHeader title="Upcoming Needs" />
      <List
        cellComponent={SuccessNeedCell}
        contentContainerStyle={contentStyle}
        getData={load}
        meta={meta}
        variant="elevated"
      />
    </>
  );
}

const contentStyle = { paddingTop: 16 };
