// Fetches the inbox's messages.

import { type ContainerFetchResult, wholeList } from '@/app/lists/containerFetch';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { type InboxMessage, MessageTypes } from '@/app/storage/userData/message';
import type { Tenant } from '@/app/tenant/record';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

/** The id that messages are stored under. Throws if the stored church is unreadable. */
export async function readStoredTenantId(): Promise<string | null> {
  const church = await getItemFromStorage(Storage.ACTIVE_TENANT);
  return church ? (JSON.parse(church) as Tenant).tenantId : null;
}

/** Resolves with nothing when the messages or the stored church can't be read. */
export async function MessagesFetch(
  excludedSegments: readonly string[],
  campus: string | null | undefined,
  isMultiTenant = true,
): Promise<ContainerFetchResult<InboxMessage> | undefined> {
  try {
    const tenantId = await readStoredTenantId();
    const dao = new MessageDao();
    const messages = await dao.getMessagesByType(
      MessageTypes.PUSH,
      excludedSegments,
      campus,
      tenantId,
      isMultiTenant,
    );
    return messages && wholeList(messages);
  } catch (error) {
    console.warn("The messages can't be read", error);
    return undefined;
  }
}
