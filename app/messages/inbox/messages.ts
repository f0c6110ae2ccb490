// The `messages` slice: individually opened messages, the current one, and the list from the local database.
import { combineReducers, createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { createRoutine, createRoutineReducer, type RoutineState } from '@/app/core/routines/routine';
import { messagesActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import type { InboxMessage, OpenedMessage, ServerMessage } from '@/app/storage/userData/message';
import { clearTenant, setupTenantSelection } from '@/app/tenant/tenant';

/** As it was stored, or as the server has just sent it. */
export type ReceivedMessage = OpenedMessage | (ServerMessage & { scheduled_at?: string | null });

/** Loading, loaded or failed. */
export type StackedMessage =
  { isFetching: true } | (ReceivedMessage & { isFetching: false }) | { error: unknown };

interface OpenMessages {
  /** The menu with "Mark all as read" and "Delete all". */
  actionMenuOpen: boolean;
  /** Pages of messages are being fetched. */
  isFetching: boolean;
  /** The phone lacks messages that were sent before, perhaps all of them. */
  hasHistoryFailed: boolean;
  /** By uuid. */
  stack: Record<string, StackedMessage>;
  openMessageUuid: string | null;
  badgeCount: number;
  /** They have just arrived, and the user is still to be asked whether to read them. */
  offers: MessageOffer[];
}

export interface MessageOffer {
  uuid: string;
  text: string;
}

interface LoadedMessages extends RoutineState {
  messages: InboxMessage[];
  /** Tells a failed read from an empty inbox: a failed statement ends the routine with SUCCESS. */
  hasFailed: boolean;
}

export interface MessagesState {
  messages: OpenMessages;
  loadMessages: LoadedMessages;
  markAllAsRead: RoutineState;
  softDeleteAll: RoutineState;
}

declare module '@/app/core/store/state' {
  interface RootState {
    messages: MessagesState;
  }
}

export const requestMessagesAction = createAction(types.REQUEST_MESSAGES);
/** What was asked for is stored, or will not come. */
export const receiveMessages = createAction(types.RECEIVE_MESSAGES);
/** A page of the history couldn't be fetched. */
export const errorMessages = createAction(types.ERROR_MESSAGES);
export const requestMessage = createAction(types.REQUEST_MESSAGE, (uuid: string) => ({ payload: { uuid } }));
export const receiveMessage = createAction(types.RECEIVE_MESSAGE, (message?: ReceivedMessage | null) => ({
  payload: { message },
}));
export const errorMessage = createAction(types.ERROR_MESSAGE, (uuid: string, error: unknown) => ({
  payload: { uuid },
  error,
}));
export const clearMessage = createAction(types.CLEAR_MESSAGE, (uuid: string) => ({ payload: { uuid } }));
export const setOpenMessage = createAction(types.SET_OPEN_MESSAGE, (uuid: string | null) => ({
  payload: { uuid },
}));
export const setBadgeCount = createAction(types.SET_BADGE_COUNT, (count?: number | null) => ({
  payload: { count },
}));
/** The user is asked as soon as nothing would cover the message. */
export const offerMessage = createAction<MessageOffer>('OFFER_MESSAGE');
export const messageOffered = createAction<MessageOffer>('MESSAGE_OFFERED');
export const openMessageActionMenu = createAction(types.OPEN_MESSAGE_ACTION_MENU);
export const closeMessageActionMenu = createAction(types.CLOSE_MESSAGE_ACTION_MENU);

/** Reloads the list from the local database. */
export const loadMessagesFromUserDataRoutine = createRoutine<void, InboxMessage[] | undefined>(
  types.LOAD_MESSAGES_FROM_USER_DATA,
);
export const loadMessagesFromUserData = () => loadMessagesFromUserDataRoutine.trigger();

export const markAllMessagesAsReadRoutine = createRoutine<void, void>(types.MARK_ALL_MESSAGES_AS_READ);
export const markAllMessagesAsRead = () => markAllMessagesAsReadRoutine.trigger();

export const softDeleteAllMessagesRoutine = createRoutine<void, void>(types.SOFT_DELETE_ALL);
export const softDeleteAllMessages = () => softDeleteAllMessagesRoutine.trigger();

/** Opens a row of the list in the active tab, and marks it as read. */
export const openAndViewMessageRoutine = createRoutine<InboxMessage, void>(types.OPEN_AND_VIEW_MESSAGE);
export const openAndViewMessage = (message: InboxMessage) => openAndViewMessageRoutine.trigger(message);

const nothingOpen: OpenMessages = {
  actionMenuOpen: false,
  isFetching: false,
  hasHistoryFailed: false,
  stack: {},
  openMessageUuid: null,
  badgeCount: 0,
  offers: [],
};

const openMessages = createReducer(nothingOpen, on => {
  const stacked = (state: OpenMessages, uuid: string, entry: StackedMessage): OpenMessages => ({
    ...state,
    stack: { ...state.stack, [uuid]: entry },
  });
  /** They are from the church that the user leaves. */
  const withoutOffers = (state: OpenMessages): OpenMessages => ({ ...state, offers: [] });
  return on
    .addCase(requestMessagesAction, state => ({ ...state, isFetching: true, hasHistoryFailed: false }))
    .addCase(errorMessages, state => ({ ...state, hasHistoryFailed: true }))
    .addCase(receiveMessages, state => ({ ...state, isFetching: false }))
    .addCase(requestMessage, (state, { payload }) => stacked(state, payload.uuid, { isFetching: true }))
    .addCase(receiveMessage, (state, { payload: { message } }) =>
      message ? stacked(state, message.uuid, { ...message, isFetching: false }) : state,
    )
    .addCase(errorMessage, (state, { payload: { uuid }, error }) =>
      uuid ? stacked(state, uuid, { error }) : state,
    )
    .addCase(clearMessage, (state, { payload }) => {
      const { [payload.uuid]: _, ...stack } = state.stack;
      return { ...state, stack };
    })
    .addCase(setOpenMessage, (state, { payload }) => ({ ...state, openMessageUuid: payload.uuid }))
    .addCase(offerMessage, (state, { payload }) => ({ ...state, offers: [...state.offers, payload] }))
    .addCase(messageOffered, (state, { payload }) => ({
      ...state,
      offers: state.offers.filter(({ uuid }) => uuid !== payload.uuid),
    }))
    .addCase(clearTenant, withoutOffers)
    .addCase(setupTenantSelection, withoutOffers)
    .addCase(openMessageActionMenu, state => ({ ...state, actionMenuOpen: true }))
    .addCase(closeMessageActionMenu, state => ({ ...state, actionMenuOpen: false }))
    .addCase(setBadgeCount, (state, { payload: { count } }) =>
      typeof count === 'number' ? { ...state, badgeCount: count } : state,
    );
});

const none: InboxMessage[] = [];

const idle: RoutineState = { loading: false, error: null };

const loadedMessages = createRoutineReducer<LoadedMessages, void, InboxMessage[] | undefined>({
  routine: loadMessagesFromUserDataRoutine,
  initialState: { ...idle, messages: none, hasFailed: false },
  onSuccess: (_, messages) => ({ messages: messages ?? none, hasFailed: !messages }),
  onFailure: () => ({ hasFailed: true }),
});

export const messagesReducer = combineReducers({
  messages: openMessages,
  loadMessages: loadedMessages,
  markAllAsRead: createRoutineReducer({ routine: markAllMessagesAsReadRoutine, initialState: idle }),
  softDeleteAll: createRoutineReducer({ routine: softDeleteAllMessagesRoutine, initialState: idle }),
});

export const getMessagesRaw = (state: RootState) => state.messages;
export const getOpenMessageUuid = (state: RootState) => getMessagesRaw(state).messages.openMessageUuid;
export const getNextMessageOffer = (state: RootState): MessageOffer | undefined =>
  getMessagesRaw(state).messages.offers[0];
export const getMessageStack = (state: RootState) => getMessagesRaw(state).messages.stack;
export const getBadgeCount = (state: RootState) => getMessagesRaw(state).messages.badgeCount;
export const getAreMessagesBeingFetched = (state: RootState) => getMessagesRaw(state).messages.isFetching;
export const getHasHistoryFailed = (state: RootState) => getMessagesRaw(state).messages.hasHistoryFailed;
export const getMessages = (state: RootState) => getMessagesRaw(state).loadMessages.messages;
export const getActionMenuOpen = (state: RootState) => getMessagesRaw(state).messages.actionMenuOpen;
export const getAreMessagesLoading = (state: RootState) => getMessagesRaw(state).loadMessages.loading;
export const getHasMessagesLoadFailed = (state: RootState) => getMessagesRaw(state).loadMessages.hasFailed;
export const getAreMessagesBeingMarkedAsRead = (state: RootState) =>
  getMessagesRaw(state).markAllAsRead.loading;
export const getAreMessagesBeingSoftDeleted = (state: RootState) =>
  getMessagesRaw(state).softDeleteAll.loading;

export const areMessagesReady = (state: RootState) =>
  !getAreMessagesLoading(state) &&
  !getAreMessagesBeingFetched(state) &&
  !getAreMessagesBeingMarkedAsRead(state) &&
  !getAreMessagesBeingSoftDeleted(state);

export const getUnreadMessages = createSelector(getMessages, messages =>
  messages.filter(({ read_at }) => read_at === null),
);
