import type { ApiRequestConfig } from './types';

/** For error messages: a query can hold names and tokens. */
export const describeRequest = ({ method = 'get', url }: ApiRequestConfig): string =>
  `${method.toUpperCase()} ${url.replace(/\?.*/, '')}`;

/** Whether it changes nothing. Searches are posted, since their filters are long. */
export const isRead = ({ method = 'get', url }: ApiRequestConfig): boolean =>
  method === 'get' || /^\/?search\/\w+\/results$/.test(url);
