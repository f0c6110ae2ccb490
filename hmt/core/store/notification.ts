// The module's toast: its slice, and the thunks and hooks that show it. One toast is visible at a time.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { useModuleDispatch } from './context';
import type { ModuleState, ModuleThunk } from './state';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    notification: NotificationState;
  }
}

export const NotificationType = { Success: 0, Error: 1, Info: 2 } as const;
export type NotificationType = ValueOf<typeof NotificationType>;

export interface NotificationOptions {
  /** Lifts the bar by this much more. */
  bottomOffset?: number;
  rightAction?: { text: string; onPress(): void };
}

export interface NotificationState extends NotificationOptions {
  isVisible: boolean;
  text: string;
  type: NotificationType;
}

export const initialNotificationState: NotificationState = {
  isVisible: false,
  text: '',
  type: NotificationType.Success,
};

export const notificationActions = {
  show: createAction('@@app/show', (toast: Omit<NotificationState, 'isVisible'>) => ({
    payload: { ...toast, isVisible: true },
  })),
  /** The text stays, so that the bar keeps it while it leaves. */
  dismiss: createAction('@@app/dismissNotification'),
};

export const notificationReducer = createReducer(initialNotificationState, ({ addCase }) => {
  addCase(notificationActions.show, (_, { payload }) => payload);
  addCase(notificationActions.dismiss, state => ({ ...state, isVisible: false }));
});

export const notificationSelectors = {
  getNotification: (state: ModuleState): NotificationState => state.notification,
};

interface ShowOptions extends NotificationOptions {
  /** Milliseconds until the toast is dismissed. */
  duration?: number;
}

const DURATION_MS = 5000;

let dismissal: ReturnType<typeof setTimeout> | undefined;

const show = (type: NotificationType, text: string, options: ShowOptions = {}): ModuleThunk<void> => {
  const { duration = DURATION_MS, ...others } = options;
  return dispatch => {
    dispatch(notificationActions.show({ ...others, text, type }));
    // One timer for all toasts, so that an older one never cuts a newer one short.
    clearTimeout(dismissal);
    dismissal = setTimeout(() => dispatch(notificationActions.dismiss()), duration);
  };
};

export const showSuccessNotification = (text: string, options?: ShowOptions) =>
  show(NotificationType.Success, text, options);

export const showErrorNotification = (text: string, options?: ShowOptions) =>
  show(NotificationType.Error, text, options);

export const showInfoNotification = (text: string, options?: ShowOptions) =>
  show(NotificationType.Info, text, options);

function useNotification(creator: typeof showSuccessNotification) {
  const dispatch = useModuleDispatch();
  return useCallback(
    (text: string, options?: ShowOptions) => {
      dispatch(creator, text, options);
    },
    [dispatch, creator],
  );
}

export const useSuccessNotification = () => useNotification(showSuccessNotification);
export const useErrorNotification = () => useNotification(showErrorNotification);
export const useInfoNotification = () => useNotification(showInfoNotification);
