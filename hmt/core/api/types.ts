// The contract of the module's API client.
import type { ErrorReply } from '@/hmt/core/apiTypes/records';

export type Method = 'get' | 'post' | 'put' | 'delete';

export interface ApiRequestConfig {
  /** Relative to the church's API base, with or without a leading "/", or an absolute address. */
  url: string;
  method?: Method;
  /** The query. Nested records and lists are encoded; null and undefined are left out. */
  params?: Record<string, unknown>;
  /** A JSON body, or a `MultipartForm`. */
  data?: unknown;
  /** In milliseconds; 30 seconds by default. */
  timeout?: number;
}

export interface ApiPaging {
  page: number;
  /** 0 on the last page. */
  nextPage: number;
  total: number;
  totalPages: number;
}

/**
 * What a request ends with; no request throws. On failure `error` is set, and `data` is the body of the error
 * reply if there was one.
 */
export interface ApiResult<Data = unknown> {
  data?: Data;
  error?: Error;
  /** Set when the reply is one page of a list. */
  paging?: ApiPaging;
}

type WithoutUrl = Omit<ApiRequestConfig, 'url' | 'method'>;

/** Takes a config, or the URL and the rest of it. */
export type Request = <Data = unknown>(
  config: string | Omit<ApiRequestConfig, 'method'>,
  rest?: WithoutUrl,
) => Promise<ApiResult<Data>>;

export interface Authenticate {
  /** Exchanges the host's token for the module's own tokens. */
  (): Promise<ApiResult<ErrorReply>>;
  (grant: 'client_credentials', fields: { subdomain: string }): Promise<ApiResult<ErrorReply>>;
  (
    grant: 'password',
    fields: { username: string; password: string; subdomain: string },
  ): Promise<ApiResult<ErrorReply>>;
}

export interface ModuleApi {
  request<Data = unknown>(config: ApiRequestConfig): Promise<ApiResult<Data>>;
  get: Request;
  post: Request;
  put: Request;
  delete: Request;
  authenticate: Authenticate;
}
