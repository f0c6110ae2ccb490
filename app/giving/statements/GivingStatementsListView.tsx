// The screen of the giving statements, in all of its states.
import { PagedScreen, type PagedScreenProps } from '@/app/giving/paging/PagedScreen';
import { GivingStatementsList, type GivingStatementsListProps } from './GivingStatementsList';
import { NoStatementsAvailable } from './NoStatementsAvailable';

export interface GivingStatementsListViewProps
  extends Omit<GivingStatementsListProps, 'onRefresh'>,
    PagedScreenProps {
  refresh(): void;
}

export function GivingStatementsListView({
  error,
  isOfflineOnMount,
  displayOfflineBanner,
  refresh,
  ...list
}: GivingStatementsListViewProps) {
  return (
    <PagedScreen {...{ error, isOfflineOnMount, displayOfflineBanner }}>
      {list.isRefreshing || list.givingStatements.length > 0 ? (
        <GivingStatementsList {...list} onRefresh={refresh} />
      ) : (
        <NoStatementsAvailable appPrimaryColor={list.appPrimaryColor} />
      )}
    </PagedScreen>
  );
}
