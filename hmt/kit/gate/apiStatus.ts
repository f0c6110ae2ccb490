import { ApiStatus } from '@/hmt/core/entities/status';

/** For the first time: a refresh or a next page doesn't count. */
export const isLoading = (status: ApiStatus): boolean =>
  status === ApiStatus.NotStarted || status === ApiStatus.Loading;

export const isFailure = (status: ApiStatus): boolean => status === ApiStatus.Failure;
