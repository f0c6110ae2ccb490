// The `messages` slice: individually opened messages, the current one, and the list from the local database.
import { combineReducers, createAction, createReducer } from '@reduxjs/toolkit';
import { createRoutine, createRoutineReducer, type RoutineState } from '@/app/core/routines/routine';
import { messagesActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import type { InboxMessage, OpenedMessage, ServerMessage } from '@/app/storage/userData/message';

/** As it was stored, or as the server has just sent it. */
export type ReceivedMessage = OpenedMessage | (ServerMessage & { scheduled_at?: string | null });

/** On its way, there, or not to be had. */
export type StackedMessage =
  { isFetching: true } | (ReceivedMessage & { isFetching: false }) | { error: unknown };

interface OpenMessages {
  /** Pages of messages are being fetched. */
  isFetching: boolean;
  /** By uuid. */
  stack: Record<string, StackedMessage>;
  openMessageUuid: string | null;
  badgeCount: number;
}

interface LoadedMessages extends RoutineState {
  messages: InboxMessage[];
}

export interface MessagesState {
  messages: OpenMessages;
  loadMessages: LoadedMessages;
}

declare module '@/app/core/store/state' {
  interface RootState {
    messages: MessagesState;
  }
}

export const requestMessagesAction = createAction(types.REQUEST_MESSAGES);
/** The page is stored, or will not come. */
export const receiveMessages = createAction(types.RECEIVE_MESSAGES);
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

/** Reads the list from the phone again. */
export const loadMessagesFromUserDataRoutine = createRoutine<void, InboxMessage[] | undefined>(
  types.LOAD_MESSAGES_FROM_USER_DATA,
);
export const loadMessagesFromUserData = () => loadMessagesFromUserDataRoutine.trigger();

const nothingOpen: OpenMessages = { isFetching: false, stack: {}, openMessageUuid: null, badgeCount: 0 };

const openMessages = createReducer(nothingOpen, on => {
  const stacked = (state: OpenMessages, uuid: string, entry: StackedMessage): OpenMessages => ({
    ...state,
    stack: { ...state.stack, [uuid]: entry },
  });
  return on
    .addCase(requestMessagesAction, state => ({ ...state, isFetching: true }))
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
    .addCase(setBadgeCount, (state, { payload: { count } }) =>
      typeof count === 'number' ? { ...state, badgeCount: count } : state,
    );
});

const none: InboxMessage[] = [];

const loadedMessages = createRoutineReducer<LoadedMessages, void, InboxMessage[] | undefined>({
  routine: loadMessagesFromUserDataRoutine,
  initialState: { loading: false, error: null, messages: none },
  onSuccess: (_, messages) => ({ messages: messages ?? none }),
});

export const messagesReducer = combineReducers({ messages: openMessages, loadMessages: loadedMessages });

export const getMessagesRaw = (state: RootState) => state.messages;
export const getOpenMessageUuid = (state: RootState) => getMessagesRaw(state).messages.openMessageUuid;
export const getMessageStack = (state: RootState) => getMessagesRaw(state).messages.stack;
export const getBadgeCount = (state: RootState) => getMessagesRaw(state).messages.badgeCount;
export const getAreMessagesBeingFetched = (state: RootState) => getMessagesRaw(state).messages.isFetching;
export const getMessages = (state: RootState) => getMessagesRaw(state).loadMessages.messages;
