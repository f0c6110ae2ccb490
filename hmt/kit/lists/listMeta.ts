// The state of a list's request, as the list components read it.
import { useMemo } from 'react';
import { ApiStatus, type ModuleMeta } from '@/hmt/core/entities/status';

/** The record of a list endpoint, whose items are ids, or one from `usePlainMeta` with items of any kind. */
export type ListMeta<Entry = unknown> = Omit<ModuleMeta, 'items'> & { items: readonly Entry[] };

/** For a list whose entries don't come from an endpoint. Memoized: the list re-renders only when they change. */
export const usePlainMeta = <Entry>(
  items: readonly Entry[],
  status: ApiStatus = ApiStatus.Success,
): ListMeta<Entry> =>
  useMemo(
    () => ({
      status,
      items,
      paging: { page: 1, nextPage: 0, total: items.length, totalPages: 1 },
      entityKey: '',
    }),
    [items, status],
  );

/** Whether to show a loading state. A list that reloads shows its old entries instead. */
export const getIsLoading = ({ status, items }: ListMeta): boolean =>
  status === ApiStatus.Loading && items.length === 0;

/** If several requests differ, the first of these that one of them has is shown. */
const statusPriority: readonly ApiStatus[] = [
  ApiStatus.NotStarted,
  ApiStatus.Loading,
  ApiStatus.LoadingNext,
  ApiStatus.Refreshing,
  ApiStatus.Failure,
];

/** Combines the statuses of a list's requests. It is a success only if all of them are. */
export const coalesceStatuses = (...statuses: ApiStatus[]): ApiStatus =>
  statusPriority.find(status => statuses.includes(status)) ?? ApiStatus.Success;
