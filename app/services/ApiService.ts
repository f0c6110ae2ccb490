// Base class of the mobile and identity API clients: base URLs and request headers. Responses are returned
// whatever their status; each client decides what counts as success.

import { featureFlags } from '@/app/core/config/flags';
import { serializePromise } from '@/lib/async/serializePromise';
import { withTimeout } from '@/lib/async/withTimeout';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { deviceFacts } from '@/platform/device';
import { http } from '@/platform/http';
import type { HttpReply, HttpRequest } from '@/platform/http/types';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { Shell } from '@/platform/shell';

type Plain = string | number | null | undefined;

/** A text or number, a list of parts, or what gives one. What has no value is left out with a warning. */
export type UrlPart = Plain | readonly UrlPart[] | Promise<Plain> | (() => Plain | Promise<Plain>);

interface RequestOptions {
  /** Seconds to wait for the reply; 60 by default. */
  timeout?: number;
  /** An access token. */
  bearer?: string;
}

interface HeaderOptions {
  isJson?: boolean;
  bearer?: string;
  /** The API's version. */
  version?: number;
}

async function askUserAgent(): Promise<string> {
  try {
    return await deviceFacts.userAgent();
  } catch (error) {
    console.warn('A request goes out without the user agent of the device', error);
    return '';
  }
}

/** All requests of a start ask at once; the phone is asked for one after the other. */
const getDeviceUserAgent = featureFlags.USER_AGENT_SERIALISATION()
  ? serializePromise(askUserAgent)
  : askUserAgent;

export class ApiService {
  constructor(
    protected readonly shell = Shell,
    protected readonly storage = keyValue,
  ) {}

  getBaseUrl() {
    return this.shell.mobileApiBaseUrl;
  }

  getApplicationId() {
    return this.shell.applicationId;
  }

  /** The id of the active church. */
  async getTenantId(): Promise<string | null> {
    const stored = await this.storage.getItem(Storage.ACTIVE_TENANT);
    if (stored === null) return null;
    try {
      return JSON.parse(stored)?.tenantId ?? null;
    } catch (cause) {
      sendManualRaygun(new ChainedError(cause, 'The stored church can’t be read'));
      return null;
    }
  }

  getDeviceId() {
    return this.storage.getItem(Storage.DEVICE_UUID);
  }

  getApplicationVersion() {
    return this.storage.getItem(Storage.APP_VERSION);
  }

  /** The version of the active content. */
  getDbVersion() {
    return this.storage.getItem(Storage.DB_VERSION);
  }

  getBuildVersion() {
    return this.shell.buildUUID;
  }

  getShellVersion() {
    return this.shell.shellVersion;
  }

  getBundleVersion() {
    return this.shell.currentBundle;
  }

  getIsMultiTenant() {
    return this.shell.isMultiTenant ?? true;
  }

  async getApplicationEndpoint() {
    return `${this.getBaseUrl()}/mobile/v2/application/${this.getApplicationId()}`;
  }

  async getLegacyApplicationEndpoint() {
    return `${this.getBaseUrl()}/mobile/application/${await this.getTenantId()}`;
  }

  async getDeviceEndpoint() {
    return `${await this.getLegacyApplicationEndpoint()}/device/${await this.getDeviceId()}`;
  }

  async getTenantEndpoint() {
    return `${this.getBaseUrl()}/mobile/tenant`;
  }

  async getTenantEndpointV2() {
    return `${this.getBaseUrl()}/mobile/v2/tenant`;
  }

  async getFingerprintEndpoint() {
    return `${this.getBaseUrl()}/mobile/fingerprint`;
  }

  async getGraphqlEndpoint() {
    return `${this.getBaseUrl()}/graphql`;
  }

  /** Joins the parts as they are: nothing between them, nothing encoded. A method of this service gives its endpoint. */
  async createUrl(...parts: UrlPart[]): Promise<string> {
    const texts = await Promise.all(parts.map(part => this.toText(part)));
    return texts.join('');
  }

  private async toText(promised: UrlPart): Promise<string> {
    const part = await promised;
    if (typeof part === 'string') return part;
    if (typeof part === 'number' && Number.isFinite(part)) return String(part);
    if (typeof part === 'function') return this.toText(part.call(this));
    if (Array.isArray(part)) return this.createUrl(...part);
    console.warn('unexpected url part: ', part);
    return '';
  }

  async get(url: string, { timeout, ...dress }: RequestOptions & { version?: number } = {}) {
    return this.send(url, { method: 'GET', headers: await this.getHeaders(dress) }, timeout);
  }

  async post(url: string, body: object, options?: RequestOptions) {
    return this.sendJson('POST', url, body, options);
  }

  async put(url: string, body: object, options?: RequestOptions) {
    return this.sendJson('PUT', url, body, options);
  }

  async del(url: string, { timeout, bearer }: RequestOptions = {}) {
    return this.send(url, { method: 'DELETE', headers: await this.getHeaders({ bearer }) }, timeout);
  }

  private async sendJson(
    method: 'POST' | 'PUT',
    url: string,
    body: object,
    { timeout, bearer }: RequestOptions = {},
  ) {
    const headers = await this.getHeaders({ isJson: true, bearer });
    return this.send(url, { method, headers, body: JSON.stringify(body) }, timeout);
  }

  private send(url: string, request: HttpRequest, timeout?: number): Promise<HttpReply> {
    const aborter = new AbortController();
    return this.promiseWithTimeout(timeout, http(url, { ...request, signal: aborter.signal }), () =>
      aborter.abort(),
    );
  }

  promiseWithTimeout<Result>(seconds = 60, promise: Promise<Result>, giveUp?: () => void): Promise<Result> {
    return withTimeout(promise, seconds * 1000, `Request timed out after ${seconds} s`, giveUp);
  }

  async getHeaders({ isJson, bearer, version }: HeaderOptions = {}): Promise<Record<string, string>> {
    return {
      'user-agent': await this.getUserAgent(),
      ...(isJson && { 'Content-Type': 'application/json' }),
      ...(bearer && { authorization: `Bearer ${bearer}` }),
      ...(version !== undefined && { 'accept-version': String(version) }),
    };
  }

  /** Tells the server the device, the versions of all that runs on it, and whether the app serves many churches. */
  private async getUserAgent(): Promise<string> {
    const parts = [
      await getDeviceUserAgent(),
      `device-id/${await this.getDeviceId()}`,
      `app-version/${await this.getApplicationVersion()}`,
      `db-version/${await this.getDbVersion()}`,
      `shell-version/${this.getShellVersion()}`,
      `bundle-version/${this.getBundleVersion()}`,
      `is-multi-tenant/${this.getIsMultiTenant()}`,
    ];
    return parts.join(' ').trim();
  }
}
