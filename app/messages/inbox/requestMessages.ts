// Fetches the church's messages: the full history first, then only new ones.

import { getIsMultiTenant } from '@/app/core/store/global';
import type { AppDispatch, Thunk } from '@/app/core/store/state';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { getItemFromStorage, setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { type MessageOrder, MessageService } from './messageService';
import { requestMessagesAction } from './messages';

const pageSize = 20;

/** Each page that follows asks for the next one. */
export function fetchMessagePage(
  dispatch: AppDispatch,
  since: string,
  limit: number,
  order: MessageOrder,
  isMultiTenant = true,
): Promise<void> {
  const fetchNext = (...next: [AppDispatch, string, number, MessageOrder]) =>
    fetchMessagePage(...next, isMultiTenant);
  const page = new MessageService().fetchAll(dispatch, since, limit, order, fetchNext, isMultiTenant);
  dispatch(requestMessagesAction());
  return page;
}

/** The time up to which all messages are stored, or null if the history is needed. */
async function readPagedUntil(): Promise<string | null> {
  const [isHistoryComplete, pagedUntil] = await Promise.all([
    getItemFromStorage(Storage.HISTORICAL_MESSAGES_FETCHED),
    getItemFromStorage(Storage.MESSAGES_PAGED_UNTIL),
  ]);
  if (isHistoryComplete !== 'true' || !pagedUntil) return null;
  const stored = await new MessageDao().getNewestMessage();
  return stored?.length ? pagedUntil : null;
}

/** Resolves when the server has answered; the messages are stored later. Never rejects. */
export const requestMessages = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const isMultiTenant = getIsMultiTenant(getState());
    const since = await readPagedUntil();
    if (since) {
      console.log('fetching messages since: ', since);
      await fetchMessagePage(dispatch, since, pageSize, 'ascending', isMultiTenant);
      return;
    }
    const now = new Date().toISOString();
    console.log('fetching historical messages since: ', now);
    const page = fetchMessagePage(dispatch, now, pageSize, 'descending', isMultiTenant);
    setItemInStorage(Storage.MESSAGE_VALIDATION_DATE, now);
    await page;
  } catch (error) {
    console.warn('The messages could not be asked for', error);
  }
};
