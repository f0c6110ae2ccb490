// API client that searches for and fetches churches.

import { featureFlags } from '@/app/core/config/flags';
import { ApiService } from '@/app/services/ApiService';
import { ApiError } from '@/app/services/errors';
import type { Tenant } from '@/app/tenant/record';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import type { HttpReply } from '@/platform/http/types';
import { type ChurchRecord, mapToTenant } from './churchRecord';

/** Seconds. */
const timeout = 15;

export interface SearchPosition {
  latitude?: number | null;
  longitude?: number | null;
}

type Refusal = { code?: unknown; message?: unknown };

/** A church that is shown may have nothing published; one that is found has to have content to connect to. */
const neededToShow: (keyof ChurchRecord)[] = ['id', 'name'];
const neededToConnect: (keyof ChurchRecord)[] = [...neededToShow, 'db_url'];

function readChurch(body: unknown, needed: (keyof ChurchRecord)[]): Tenant {
  const record = (typeof body === 'object' && body !== null ? body : {}) as ChurchRecord;
  const missing = needed.filter(field => typeof record[field] !== 'string' || !record[field]);
  // The message gets onto the screen.
  if (missing.length > 0) throw new ChainedError({ info: { missing } }, 'Unexpected error');
  return mapToTenant(record);
}

/** One church that can't be read doesn't hide the others. */
function readChurches(body: unknown): Tenant[] {
  if (!Array.isArray(body)) throw new ChainedError({ info: { missing: ['list'] } }, 'Unexpected error');
  return body.flatMap(record => {
    try {
      return readChurch(record, neededToConnect);
    } catch (error) {
      sendManualRaygun(new ChainedError(error, 'A church that was found can’t be read'));
      return [];
    }
  });
}

export class TenantService extends ApiService {
  async getTenant(tenantId: string): Promise<Tenant> {
    const url = await this.createUrl(
      this.getTenantEndpoint,
      '/',
      tenantId,
      '/shell/',
      this.getShellVersion(),
    );
    return readChurch(await this.ask(url), neededToShow);
  }

  /** Fails with the server's code, such as "KeywordNotFound". */
  async validateKeyword(keyword: string): Promise<Tenant> {
    const isForThisApp = featureFlags.SEARCH_TENANT_BY_KEYWORD_AND_PARENT_ORG();
    const url = await this.createUrl(
      isForThisApp ? this.getTenantEndpointV2 : this.getTenantEndpoint,
      '/keyword/',
      encodeURIComponent(keyword),
      '/shell/',
      this.getShellVersion(),
      isForThisApp ? ['?multiTenantAppId=', this.getApplicationId()] : '',
    );
    return readChurch(await this.ask(url, ({ code }) => code), neededToConnect);
  }

  /** The churches of that name, the nearest first if the position is known. */
  async searchTenant(query: string, position?: SearchPosition | null): Promise<Tenant[]> {
    const { latitude, longitude } = position ?? {};
    const isPosition = Number.isFinite(latitude) && Number.isFinite(longitude);
    const url = await this.createUrl(
      this.getTenantEndpointV2,
      '/search/shell/',
      this.getShellVersion(),
      '?query=',
      encodeURIComponent(query),
      isPosition ? ['&latitude=', latitude, '&longitude=', longitude] : '',
      '&multiTenantAppId=',
      this.getApplicationId(),
    );
    return readChurches(await this.ask(url));
  }

  /** Tells the server that it has named the right church. Nobody waits for that, so it never rejects. */
  async completeFingerprint(fingerprintId: string, reason: string): Promise<void> {
    try {
      const url = await this.createUrl(
        this.getFingerprintEndpoint,
        '/',
        encodeURIComponent(fingerprintId),
        '/complete?reason=',
        encodeURIComponent(reason),
      );
      await this.get(url, { timeout });
    } catch (error) {
      console.warn('The server was not told that an attribution was used', error);
    }
  }

  private async ask(url: string, whyRefused = ({ message }: Refusal) => message): Promise<unknown> {
    const reply: HttpReply = await this.get(url, { timeout });
    const body = await reply.json();
    if (reply.status === 200) return body;
    throw new ApiError(reply.status, { message: whyRefused((body ?? {}) as Refusal) });
  }
}
