// The `global` slice: launch state, connectivity, and the app-wide alert and toast.
import { type Action, createAction, createReducer } from '@reduxjs/toolkit';
import { isProductionBuild } from '@/app/core/config/environment';
import { serveBundlesFromLocalPackager } from '@/app/core/config/flags';
import { DeviceUtil } from '@/platform/device';
import { globalActionTypes } from './actionTypes';
import type { RootState } from './state';

export const DROPDOWN_ALERT_TYPE = { ERROR: 'error', NOTIFICATION: 'notification' } as const;

export type DropDownAlertType = (typeof DROPDOWN_ALERT_TYPE)[keyof typeof DROPDOWN_ALERT_TYPE];

export const dropDownAlertTexts = {
  RESEND: "We've resent you a text message to your mobile with a new 6-digit security code.",
  SIGNOUT: "You're now signed out",
  CLOSE_PROFILE: 'Your profile has been successfully deleted',
  VERIFICATION_EMAIL_SENT: 'Verification email successfully sent!',
} as const;

interface BottomToast {
  message: string;
  actionText: string;
  /** Name of an icon of the SVG set. */
  svgIconName: string;
  /** Dispatched when the toast's action is pressed. */
  onPressAction: Action;
}

export interface BottomToastState extends BottomToast {
  isVisible: boolean;
}

export interface GlobalState {
  dropDownMessage: string;
  dropDownWithHeader: boolean;
  dropDownType: DropDownAlertType;
  isDropDownVisible: boolean;
  initialized: boolean;
  isProductionBuild: boolean;
  serveBundlesFromLocalPackager: boolean;
  isMultiTenant: boolean;
  /** Absent until the network first reports. */
  networkStatus?: boolean;
  os: string;
  /** Links to other apps are suppressed. */
  noExternalLinks: boolean;
  capturingScreenshot: boolean;
  bottomToast: BottomToastState;
}

export const initialized = createAction(globalActionTypes.GLOBAL_APP_INITIALIZED);

export const networkStatusChange = createAction(
  globalActionTypes.NETWORK_STATUS_CHANGE,
  (networkStatus: boolean) => ({ payload: { networkStatus } }),
);

export const openDropDownAlert = createAction(
  globalActionTypes.OPEN_DROPDOWN_ALERT,
  (
    message: string,
    withHeader?: boolean,
    type: DropDownAlertType | '' = DROPDOWN_ALERT_TYPE.NOTIFICATION,
  ) => ({
    payload: { dropDownMessage: message, dropDownWithHeader: withHeader, dropDownType: type },
  }),
);

export const closeDropDownAlert = createAction(globalActionTypes.CLOSE_DROPDOWN_ALERT);

export const setIsMultiTenant = createAction(
  globalActionTypes.SET_IS_MULTI_TENANT,
  (isMultiTenant: boolean) => ({
    payload: { isMultiTenant },
  }),
);

export const setNoExternalLinks = createAction(
  globalActionTypes.SET_NO_EXTERNAL_LINKS,
  (noExternalLinks: boolean) => ({ payload: { noExternalLinks } }),
);

export const setCapturingScreenshot = createAction(
  globalActionTypes.SET_CAPTURING_SCREENSHOT,
  (capturingScreenshot: boolean) => ({ payload: { capturingScreenshot } }),
);

export const openBottomToast = createAction(
  globalActionTypes.OPEN_BOTTOM_TOAST,
  ({ message, actionText, svgIconName, onPressAction }: BottomToast) => ({
    payload: { message, actionText, svgIconName, onPressAction },
  }),
);

export const closeBottomToast = createAction(globalActionTypes.CLOSE_BOTTOM_TOAST);

export const appResumed = createAction(globalActionTypes.APP_RESUMED);

export const appLaunched = createAction(globalActionTypes.APP_LAUNCHED);

const noAlert = {
  dropDownMessage: '',
  dropDownWithHeader: false,
  dropDownType: DROPDOWN_ALERT_TYPE.NOTIFICATION,
  isDropDownVisible: false,
};

const initialState = (): GlobalState => ({
  ...noAlert,
  initialized: false,
  isProductionBuild: isProductionBuild(),
  serveBundlesFromLocalPackager,
  isMultiTenant: true,
  os: DeviceUtil.os,
  noExternalLinks: false,
  capturingScreenshot: false,
  bottomToast: {
    isVisible: false,
    message: '',
    actionText: '',
    svgIconName: '',
    onPressAction: { type: '' },
  },
});

export const global = createReducer(initialState, on => {
  on.addCase(initialized, state => {
    state.initialized = true;
  });
  for (const launchFact of [
    networkStatusChange,
    setIsMultiTenant,
    setNoExternalLinks,
    setCapturingScreenshot,
  ]) {
    on.addCase(launchFact.type, (state, { payload }: ReturnType<typeof launchFact>) => ({
      ...state,
      ...payload,
    }));
  }
  on.addCase(openDropDownAlert, (state, { payload }) => {
    state.dropDownMessage = payload.dropDownMessage;
    state.dropDownWithHeader = payload.dropDownWithHeader || false;
    state.dropDownType = payload.dropDownType || DROPDOWN_ALERT_TYPE.NOTIFICATION;
    state.isDropDownVisible = true;
  });
  on.addCase(closeDropDownAlert, state => ({ ...state, ...noAlert }));
  on.addCase(openBottomToast, (state, { payload }) => {
    state.bottomToast = { isVisible: true, ...payload };
  });
  on.addCase(closeBottomToast, state => {
    state.bottomToast.isVisible = false;
  });
});

export const getGlobal = (state: Partial<RootState>) => state.global;
export const getNetworkStatus = (state: Partial<RootState>) => getGlobal(state)?.networkStatus;
export const getIsMultiTenant = (state: Partial<RootState>) => getGlobal(state)?.isMultiTenant ?? true;
export const getIsProductionBuild = (state: Partial<RootState>) =>
  getGlobal(state)?.isProductionBuild ?? true;
export const getDropdownMessage = (state: Partial<RootState>) => getGlobal(state)?.dropDownMessage ?? '';
export const getDropDownWithHeader = (state: Partial<RootState>) =>
  getGlobal(state)?.dropDownWithHeader ?? false;
export const getIsDropDownVisible = (state: Partial<RootState>) =>
  getGlobal(state)?.isDropDownVisible ?? false;
export const getDropDownType = (state: Partial<RootState>) =>
  getGlobal(state)?.dropDownType ?? DROPDOWN_ALERT_TYPE.NOTIFICATION;
export const getOS = (state: Partial<RootState>) => getGlobal(state)?.os ?? '';
export const getServeBundlesFromLocalPackager = (state: Partial<RootState>) =>
  getGlobal(state)?.serveBundlesFromLocalPackager ?? false;
export const getNoExternalLinks = (state: Partial<RootState>) => getGlobal(state)?.noExternalLinks ?? false;
export const getCapturingScreenshot = (state: Partial<RootState>) =>
  getGlobal(state)?.capturingScreenshot ?? false;
export const getBottomToast = (state: Partial<RootState>) => getGlobal(state)?.bottomToast;
