// The `modal` slice: which of the profile screens' popups are open.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/core/store/state';
import { updateProfileRoutine } from './profile';

/**
 * Each popup has its own flag and nothing here makes them exclude one another, so two can be open
 * at the same time.
 */
export interface ModalState {
  welcomeModalVisible: boolean;
  updateLocationSettingsModalVisible: boolean;
  profileEditUnsavedModalVisible: boolean;
  addressEditUnsavedModalVisible: boolean;
  birthdateEditUnsavedModalVisible: boolean;
  profileEditSuccessModalVisible: boolean;
  /**
   * Not a visibility but a setting that goes with the success popup. It is true unless a caller
   * has changed it for the update at hand.
   */
  profileEditSuccessShouldNavigateBack: boolean;
  confirmDeleteAllModalVisible: boolean;
}

/**
 * Declaration merging adds the `modal` key to the shared `RootState`, so `state.modal` is typed
 * wherever that interface is used. The reducer has to be mounted under this same key.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    modal: ModalState;
  }
}

/**
 * Everything is closed at the start. Only the navigate-back setting begins as true, and the resets
 * below return it to that value.
 */
const initialState: ModalState = {
  welcomeModalVisible: false,
  updateLocationSettingsModalVisible: false,
  profileEditUnsavedModalVisible: false,
  addressEditUnsavedModalVisible: false,
  birthdateEditUnsavedModalVisible: false,
  profileEditSuccessModalVisible: false,
  profileEditSuccessShouldNavigateBack: true,
  confirmDeleteAllModalVisible: false,
};

export const openWelcomeModal = createAction('modal/OPEN_WELCOME_MODAL');
export const closeWelcomeModal = createAction('modal/CLOSE_WELCOME_MODAL');
export const openUpdateLocationSettingModal = createAction('modal/OPEN_UPDATE_LOCATION_SETTING_MODAL');
export const closeUpdateLocationSettingModal = createAction('modal/CLOSE_UPDATE_LOCATION_SETTING_MODAL');
export const openProfileUnsavedChangesModal = createAction('modal/OPEN_PROFILE_EDIT_UNSAVED_MODAL');
export const closeProfileUnsavedChangesModal = createAction('modal/CLOSE_PROFILE_EDIT_UNSAVED_MODAL');
export const openAddressUnsavedChangesModal = createAction('modal/OPEN_ADDRESS_EDIT_UNSAVED_MODAL');
export const closeAddressUnsavedChangesModal = createAction('modal/CLOSE_ADDRESS_EDIT_UNSAVED_MODAL');
export const openBirthdateUnsavedChangesModal = createAction('modal/OPEN_BIRTHDATE_EDIT_UNSAVED_MODAL');
export const closeBirthdateUnsavedChangesModal = createAction('modal/CLOSE_BIRTHDATE_EDIT_UNSAVED_MODAL');
export const openProfileEditSuccessModal = createAction('modal/OPEN_PROFILE_EDIT_SUCCESS_MODAL');
export const closeProfileEditSuccessModal = createAction('modal/CLOSE_PROFILE_EDIT_SUCCESS_MODAL');
export const openConfirmDeleteAllModal = createAction('modal/OPEN_CONFIRM_DELETE_ALL');
export const closeConfirmDeleteAllModal = createAction('modal/CLOSE_CONFIRM_DELETE_ALL');

/** Whether closing the success popup also leaves the form. */
export const setSuccessModalShouldNavigateBack = createAction(
  'modal/SET_PROFILE_EDIT_SUCCESS_MODAL_NAV_BACK',
  (navigateBack: boolean) => ({ payload: { navigateBack } }),
);
export const resetSuccessModalShouldNavigateBack = createAction(
  'modal/RESET_PROFILE_EDIT_SUCCESS_MODAL_NAV_BACK',
);
/** An update that ends after the editor was closed must not greet the next visit with its popup. */
export const resetProfileEditModals = createAction('modal/RESET_PROFILE_EDIT_MODALS');

/**
 * Ties each visibility flag to the pair of actions that set and clear it. A new popup needs a row
 * here, or its actions change nothing. `as const` keeps the names as literal types, so the
 * compiler can check them as keys of `ModalState`.
 */
const popups = [
  ['welcomeModalVisible', openWelcomeModal, closeWelcomeModal],
  ['updateLocationSettingsModalVisible', openUpdateLocationSettingModal, closeUpdateLocationSettingModal],
  ['profileEditUnsavedModalVisible', openProfileUnsavedChangesModal, closeProfileUnsavedChangesModal],
  ['addressEditUnsavedModalVisible', openAddressUnsavedChangesModal, closeAddressUnsavedChangesModal],
  ['birthdateEditUnsavedModalVisible', openBirthdateUnsavedChangesModal, closeBirthdateUnsavedChangesModal],
  ['profileEditSuccessModalVisible', openProfileEditSuccessModal, closeProfileEditSuccessModal],
  ['confirmDeleteAllModalVisible', openConfirmDeleteAllModal, closeConfirmDeleteAllModal],
] as const;

export const modalReducer = createReducer(initialState, on => {
  // The seven rows become fourteen cases. Redux Toolkit throws when a builder gets two cases for
  // one action type, so an action may stand in one row only and must not be added again below.
  for (const [isVisible, open, close] of popups) {
    on.addCase(open, state => ({ ...state, [isVisible]: true }));
    on.addCase(close, state => ({ ...state, [isVisible]: false }));
  }
  // Assigns to the Immer draft, while the other cases return a new object. Either is allowed, but
  // one case must not do both.
  on.addCase(setSuccessModalShouldNavigateBack, (state, { payload }) => {
    state.profileEditSuccessShouldNavigateBack = payload.navigateBack;
  });
  // A failed update shows no success popup, whose "OK" would have reset the flag.
  for (const type of [resetSuccessModalShouldNavigateBack.type, updateProfileRoutine.FAILURE]) {
    // Both ways lead back to the initial true. For example, a caller sets the flag to false and
    // the update then fails: the next update starts with true again, instead of inheriting a
    // choice made for the failed one.
    on.addCase(type, state => ({ ...state, profileEditSuccessShouldNavigateBack: true }));
  }
  // Touches only what belongs to the editor. The welcome, location settings and delete-all popups
  // keep their state through the spread, so one of them that is open stays open.
  on.addCase(resetProfileEditModals, state => ({
    ...state,
    profileEditUnsavedModalVisible: false,
    addressEditUnsavedModalVisible: false,
    birthdateEditUnsavedModalVisible: false,
    profileEditSuccessModalVisible: false,
    profileEditSuccessShouldNavigateBack: true,
  }));
});

/**
 * Returns the whole slice without a fallback, so it needs a state in which `modal` is present. The
 * selectors below also cope with one that lacks it.
 */
export const getModal = (state: RootState) => state.modal;

/**
 * Takes the field name once and returns a selector for it. Without the slice, as with `{}` for a
 * state, the selector gives false instead of throwing.
 */
const flag = (name: keyof ModalState) => (state: Partial<RootState>) => state.modal?.[name] ?? false;

export const getWelcomeModalVisible = flag('welcomeModalVisible');
export const getConfirmDeleteModalVisible = flag('confirmDeleteAllModalVisible');
export const getUnsavedProfileChangesModalVisible = flag('profileEditUnsavedModalVisible');
export const getUnsavedAddressChangesModalVisible = flag('addressEditUnsavedModalVisible');
export const getUnsavedBirthdateChangesModalVisible = flag('birthdateEditUnsavedModalVisible');
export const getEditSuccessModalVisible = flag('profileEditSuccessModalVisible');
export const getEditSuccessModalShouldNavigateBack = flag('profileEditSuccessShouldNavigateBack');
