// The contract of the module's API client.
import type { ApiError, ErrorReply } from '@/hmt/core/apiTypes/records';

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

interface Failure {
  status?: number;
  errors?: ApiError[];
  cause?: unknown;
  isOutcomeUnknown?: boolean;
}

export class RequestError extends Error {
  /** Absent if no reply came. */
  readonly status?: number;
  /** What the server says about it. */
  readonly errors: ApiError[];
  /** A change was sent, but its answer was lost: it may have been made. */
  readonly isOutcomeUnknown: boolean;

  constructor(message: string, { status, errors = [], cause, isOutcomeUnknown = false }: Failure = {}) {
    super(message, { cause });
    this.status = status;
    this.errors = errors;
    this.isOutcomeUnknown = isOutcomeUnknown;
  }

  /** The server says no. After a time-out or too many calls, another try may help. */
  get isRefusal(): boolean {
    const { status = 0 } = this;
    return status >= 400 && status < 500 && status !== 408 && status !== 429;
  }

  override get name() {
    return 'RequestError';
  }
}

/**
 * What a request ends with; no request throws. On failure `error` is set, and `data` is the body of the error
 * reply if there was one.
 */
export interface ApiResult<Data = unknown> {
  data?: Data;
  error?: RequestError;
  /** Set when the reply is one page of a list. */
  paging?: ApiPaging;
}

type WithoutUrl = Omit<ApiRequestConfig, 'url' | 'method'>;

/** Takes a config, or the URL and the rest of it. */
export type Send = <Data = unknown>(
  config: string | Omit<ApiRequestConfig, 'method'>,
  rest?: WithoutUrl,
) => Promise<ApiResult<Data>>;

/** Grants for a module that runs without a host. */
export interface Grants {
  client_credentials: { subdomain: string };
  password: { username: string; password: string; subdomain: string };
}

export interface ModuleApi {
  request<Data = unknown>(config: ApiRequestConfig): Promise<ApiResult<Data>>;
  get: Send;
  post: Send;
  put: Send;
  delete: Send;
  /** Obtains and stores the module's tokens: for the host's token, or for the fields of a grant. */
  authenticate<Grant extends keyof Grants>(
    grant?: Grant,
    fields?: Grants[Grant],
  ): Promise<ApiResult<ErrorReply>>;
  /** Asks the host for its token again, even if that has failed too often before. */
  signInStarted(): void;
  /** Lets the requests go that have waited for a token. */
  signInEnded(): void;
}
