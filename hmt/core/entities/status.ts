// The state of a request, as the store keeps it.
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';

export const ApiStatus = {
  /** It never ran, or was reset. */
  NotStarted: 'NOT_STARTED',
  Loading: 'LOADING',
  /** A page after the first one is on its way. */
  LoadingNext: 'LOADING_NEXT',
  /** The first page is on its way again. */
  Refreshing: 'REFRESHING',
  Success: 'SUCCESS',
  Failure: 'FAILURE',
} as const;
export type ApiStatus = ValueOf<typeof ApiStatus>;

export type EntityId = number | string;

export interface Paging {
  /** The last page that was loaded. */
  page: number;
  /** 0 on the last page. */
  nextPage: number;
  total: number;
  totalPages: number;
}

/** The record of a request: what it is doing, and which entities it has loaded. */
export interface ModuleMeta {
  status: ApiStatus;
  items: EntityId[];
  paging: Paging;
  /** The schema key of the items, or an empty text for a plain list. */
  entityKey: string;
}

export const defaultModuleState: ModuleMeta = {
  status: ApiStatus.NotStarted,
  items: [],
  paging: { page: 0, nextPage: 0, total: 0, totalPages: 0 },
  entityKey: '',
};
