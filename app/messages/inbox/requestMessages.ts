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

/** Resolves when the server has answered; the messages are stored later. Never rejects. */
export const requestMessages = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const isMultiTenant = getIsMultiTenant(getState());
    const isHistoryComplete = (await getItemFromStorage(Storage.HISTORICAL_MESSAGES_FETCHED)) === 'true';
    const [newest] = (isHistoryComplete && (await new MessageDao().getNewestMessage())) || [];
    if (newest?.updated_at) {
      console.log('fetching messages since: ', newest.updated_at);
      const since = new Date(newest.updated_at).toISOString();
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
