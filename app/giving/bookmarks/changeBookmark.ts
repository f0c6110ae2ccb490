// Adds and removes bookmarks for components and sagas: both wait for the GraphQL client, and tell the user of a failure.
import { Dimensions } from 'react-native';
import {
  closeBottomToast,
  closeDropDownAlert,
  getBottomToast,
  getDropdownMessage,
  openBottomToast,
  openDropDownAlert,
} from '@/app/core/store/global';
import type { Thunk } from '@/app/core/store/state';
import { type Client, getClient } from '@/app/giving/graphql/client';
import { showModalRoute } from '@/app/navigation/navigation';
import { openMyListTab } from '@/app/navigation/openMyListTab';
import { MutationErrorMessages } from '@/app/services/identity/authTexts';
import type { BookmarkInputs } from './bookmarkInputs';
import type { BookmarkToRemove } from './bookmarks';

const BookmarkToast = {
  message: 'Added to Bookmarks',
  actionText: 'Go to My List',
  svgIconName: 'BookmarkAdded',
} as const;

const smallScreenWidth = 400;

const { BOOKMARK_ADD, BOOKMARK_REMOVE } = MutationErrorMessages;

const change =
  (send: (client: Client) => Promise<void>, failureMessage: string): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // The alert of the last attempt would contradict this one.
    if ([BOOKMARK_ADD, BOOKMARK_REMOVE].includes(getDropdownMessage(getState()))) {
      dispatch(closeDropDownAlert());
    }
    let client: Client;
    try {
      client = await getClient();
    } catch (error) {
      console.warn('A bookmark can’t be changed', error);
      dispatch(showModalRoute('ErrorModal'));
      return false;
    }
    try {
      await send(client);
      return true;
    } catch {
      // The client has reported it.
      dispatch(openDropDownAlert(failureMessage));
      return false;
    }
  };

/** Shows at once that it is added: without a connection it is sent later. */
export const addBookmark =
  (applicationUuid: string, inputs: BookmarkInputs): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSmall = Dimensions.get('window').width < smallScreenWidth;
    dispatch(
      openBottomToast({
        ...BookmarkToast,
        ...(isSmall && { actionText: 'My List' }),
        onPressAction: openMyListTab('BookmarkToast'),
      }),
    );
    const isAdded = await dispatch(
      change(client => client.addBookmark(applicationUuid, inputs), BOOKMARK_ADD),
    );
    const toast = getBottomToast(getState());
    if (!isAdded && toast?.message === BookmarkToast.message) dispatch(closeBottomToast());
  };

export const removeBookmark =
  (bookmark: BookmarkToRemove): Thunk<Promise<void>> =>
  async dispatch => {
    await dispatch(change(client => client.removeBookmark(bookmark), BOOKMARK_REMOVE));
  };
