// Fetches the church's messages and stores them on the phone.

import { featureFlags } from '@/app/core/config/flags';
import type { AppDispatch } from '@/app/core/store/state';
import { ApiService } from '@/app/services/ApiService';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import type { ServerMessage } from '@/app/storage/userData/message';
import { latestOnly } from '@/lib/async/latestOnly';
import type { HttpReply } from '@/platform/http/types';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { runtime } from '@/platform/runtime';
import {
  errorMessage,
  loadMessagesFromUserData,
  type ReceivedMessage,
  receiveMessage,
  requestMessage,
} from './messages';
import { readMessages } from './readMessages';

export type MessageOrder = 'ascending' | 'descending';

export interface PageRequest {
  since: string;
  limit: number;
  order: MessageOrder;
}

interface MessagePage {
  messages?: unknown[];
  /** Where the next page begins; the last page has none. */
  last_key?: string | null;
  /** What the phone has stored no longer holds. */
  cache_invalid?: boolean;
}

interface Asked extends PageRequest {
  /** The church whose messages were asked for. */
  tenantId: string | null;
  isSameHistory(): boolean;
  storeWithChurch: boolean;
}

const apiVersion = 2;

/** A page may only complete its own church's history. A new history begins just before the stored church changes. */
const beginHistory = latestOnly();

async function resetPaging(): Promise<void> {
  await keyValue.removeItem(Storage.HISTORICAL_MESSAGES_FETCHED);
  await keyValue.removeItem(Storage.MESSAGES_PAGED_UNTIL);
}

/** Called before another church is stored, whose older messages have yet to come. */
export function forgetHistory(): Promise<void> {
  beginHistory();
  return resetPaging();
}

/**
 * Records where the next request starts. The newest stored message can't tell: a push stores its message alone, ahead
 * of those that no page has brought yet.
 */
async function advancePaging(page: readonly ServerMessage[], isSameHistory: () => boolean): Promise<void> {
  const known = await keyValue.getItem(Storage.MESSAGES_PAGED_UNTIL);
  const times = [known, ...page.map(({ updated_at }) => updated_at)]
    .map(time => Date.parse(time ?? ''))
    .filter(Number.isFinite);
  if (times.length === 0 || !isSameHistory()) return;
  await keyValue.setItem(Storage.MESSAGES_PAGED_UNTIL, new Date(Math.max(...times)).toISOString());
}

export class MessageService extends ApiService {
  private readonly stored = new MessageDao();

  /**
   * Stores the page when nothing moves on the screen. Resolves with the page that follows, or with nothing after the
   * last one. Rejects when the page can't be had.
   */
  async fetchPage(page: PageRequest, storeWithChurch = true): Promise<PageRequest | undefined> {
    const isSameHistory = beginHistory.join();
    const tenantId = await this.getTenantId();
    const url = await this.createUrl(
      this.getLegacyApplicationEndpoint,
      ['/message/', page.since],
      ['/limit/', page.limit],
      ['/order/', page.order],
    );
    const reply = await this.get(url, { version: apiVersion });
    if (reply.status !== 200) throw new Error(`The server answered ${reply.status}`);
    return this.storePage(reply, { ...page, tenantId, isSameHistory, storeWithChurch });
  }

  /** From the phone, if it is stored there. */
  async fetch(
    dispatch: AppDispatch,
    uuid: string,
    storeWithChurch = true,
  ): Promise<ReceivedMessage | undefined> {
    try {
      const [known] = (await this.stored.getMessageOffline(uuid)) ?? [];
      if (known) {
        dispatch(receiveMessage(known));
        return known;
      }
      dispatch(requestMessage(uuid));
      const tenantId = await this.getTenantId();
      const message = await this.fetchOne(uuid);
      await this.saveMessages([message], storeWithChurch, tenantId);
      dispatch(receiveMessage({ ...message, scheduled_at: message.channels?.[0]?.scheduled_at }));
      if (featureFlags.LOAD_NOTIFICATIONS_CONSISTENTLY()) dispatch(loadMessagesFromUserData());
      return message;
    } catch (error) {
      dispatch(errorMessage(uuid, error));
      console.warn('Error: Could not fetch message', uuid, error);
      return undefined;
    }
  }

  /** Gives true when all of them are stored, else none is. The church is the active one, unless told. */
  async saveMessages(
    messages: readonly ServerMessage[],
    storeWithChurch = true,
    church?: string | null,
  ): Promise<true | undefined> {
    const tenantId = church === undefined ? await this.getTenantId() : church;
    return tenantId
      ? this.stored.batchSave(messages, tenantId, storeWithChurch)
      : this.stored.batchSave(messages);
  }

  private async fetchOne(uuid: string): Promise<ServerMessage> {
    const url = await this.createUrl(
      this.getLegacyApplicationEndpoint,
      '/message/',
      encodeURIComponent(uuid),
    );
    const reply = await this.get(url, { version: apiVersion });
    if (reply.status !== 200) throw new Error(`Error: fetch single message: ${reply.status}`);
    const [message] = readMessages([await reply.json()]);
    if (!message) throw new Error('Bad response from server');
    return message;
  }

  private async storePage(
    reply: HttpReply,
    { limit, order, tenantId, isSameHistory, storeWithChurch }: Asked,
  ): Promise<PageRequest | undefined> {
    const { messages, last_key, cache_invalid } = ((await reply.json()) ?? {}) as MessagePage;
    await runtime.afterInteractions();
    const isStillWanted = async () => (await this.getTenantId()) === tenantId;
    if (!(await isStillWanted())) return undefined;

    if (cache_invalid) await resetPaging();
    if (cache_invalid || (order === 'ascending' && messages)) {
      await this.storage.setItem(Storage.MESSAGE_VALIDATION_DATE, new Date().toISOString());
    }
    if (cache_invalid && !(await this.stored.deleteAll()))
      throw new Error('The old messages are still there');
    if (!Array.isArray(messages)) return undefined;

    const readable = readMessages(messages);
    if (readable.length > 0 && !(await this.saveMessages(readable, storeWithChurch, tenantId))) {
      throw new Error('A page of messages could not be stored');
    }
    await advancePaging(readable, isSameHistory);
    if (!(await isStillWanted())) return undefined;
    if (last_key) {
      const isEnd = messages.length === 0 && featureFlags.LOAD_NOTIFICATIONS_CONSISTENTLY();
      return isEnd ? undefined : { since: last_key, limit, order: cache_invalid ? 'descending' : order };
    }
    if (order === 'descending' && !cache_invalid && isSameHistory()) {
      await this.storage.setItem(Storage.HISTORICAL_MESSAGES_FETCHED, 'true');
    }
    return undefined;
  }
}
