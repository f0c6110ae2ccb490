// The state of a list's request, and what the lists read of it.
import { useMemo } from 'react';
import { ApiStatus, type ModuleMeta } from '@/hmt/core/entities/status';

/** The record of a list endpoint, or one made for a plain list, whose entries can be anything. */
export type ListMeta<Entry = unknown> = Omit<ModuleMeta, 'items'> & { items: readonly Entry[] };

/** Returns the same meta for the same entries and status. */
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

/** For the first time: a list that reloads keeps its entries. */
export const getIsLoading = ({ status, items }: ListMeta): boolean =>
  status === ApiStatus.Loading && items.length === 0;

/** From the most pressing one on. */
const byUrgency: readonly ApiStatus[] = [
  ApiStatus.NotStarted,
  ApiStatus.Loading,
  ApiStatus.LoadingNext,
  ApiStatus.Refreshing,
  ApiStatus.Failure,
];

/** The most pressing status, for a list that is made of several requests. */
export const coalesceStatuses = (...statuses: ApiStatus[]): ApiStatus =>
  byUrgency.find(status => statuses.includes(status)) ?? ApiStatus.Success;
