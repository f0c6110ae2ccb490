// The state of check-in, which lasts until the next start.
import { combineReducers, createAction, createReducer } from '@reduxjs/toolkit';
import { ApiStatus } from '@/hmt/core/entities/status';
import { currentUserCampusIdSelector } from '@/hmt/core/records/currentUser';
import { type Checklist, createChecklistDuck, createDuck } from '@/hmt/core/store/ducks';
import type { ModuleState } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';
import { knownEventsReducer, type SelectedEvents, selectedEventsReducer } from './selectedEvents';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    checkin: {
      /** 0 until one is chosen. */
      campus: number;
      checkinConfig: CheckinConfig;
      contacts: CheckinContacts;
      selectedEvents: SelectedEvents;
      /** Those that the server knows of. */
      knownEvents: SelectedEvents;
      /** By the source of the announcement. */
      viewedAnnouncements: Checklist;
    };
  }
}

const [campusSelectors, checkinCampusActions, campusReducer] = createDuck('checkin/campus', 0);

export { checkinCampusActions };

export const checkinCampusSelectors = {
  ...campusSelectors,
  /** The chosen campus, or the user's. 0 lets the server choose. */
  getCampusId: (state: ModuleState): number =>
    campusSelectors.get(state) || currentUserCampusIdSelector(state),
};

export interface CheckinConfig {
  /** Whether the family may use check-in at all; null if that couldn't be found out. */
  hasAttendance: boolean | null;
  /** The user has chosen to be on the family's screen, so a reload doesn't move on from there. */
  overrideNavigation: boolean;
  /** The status of the family's choices. It is never a failure: each person's list has a status of its own. */
  status: ApiStatus;
  /** The phone's date at the last load, such as "2026-03-08". Empty before the first. */
  loadedOn: string;
}

export const initialCheckinConfigState: CheckinConfig = {
  hasAttendance: null,
  overrideNavigation: false,
  status: ApiStatus.NotStarted,
  loadedOn: '',
};

export const checkinConfigActions = {
  mergeConfig: createAction<Partial<CheckinConfig>>('@@checkin/mergeCheckinConfig'),
};

const configReducer = createReducer(initialCheckinConfigState, ({ addCase }) => {
  addCase(checkinConfigActions.mergeConfig, (config, { payload }) => ({ ...config, ...payload }));
});

const getConfig = (state: ModuleState) => state.checkin.checkinConfig;
const getConfigKey = memoizeByKey(
  (name: keyof CheckinConfig) => (state: ModuleState) => getConfig(state)[name],
);

export const checkinConfigSelectors = {
  getConfig,
  getKey: getConfigKey as <Name extends keyof CheckinConfig>(
    name: Name,
  ) => (state: ModuleState) => CheckinConfig[Name],
};

/** Who gets text messages, by the person's id; or "NONE", if nobody shall. */
export type CheckinContacts = Record<string, boolean>;

export const initialCheckinContactsState: CheckinContacts = {};

export const CHECKIN_CONTACT_NONE = 'NONE';

export const checkinContactsActions = {
  CHECKIN_CONTACT_NONE,
  toggleContact: createAction<number | string>('@@checkin/contacts/toggle'),
  clearContacts: createAction('@@checkin/contacts/clear'),
};

function toggleContact(contacts: CheckinContacts, key: number | string): CheckinContacts {
  const { [key]: isSelected, ...others } = contacts;
  if (isSelected) return others;
  if (key === CHECKIN_CONTACT_NONE) return { [CHECKIN_CONTACT_NONE]: true };
  return { ...others, [key]: true, [CHECKIN_CONTACT_NONE]: false };
}

const contactsReducer = createReducer(initialCheckinContactsState, ({ addCase }) => {
  addCase(checkinContactsActions.toggleContact, (contacts, { payload }) => toggleContact(contacts, payload));
  addCase(checkinContactsActions.clearContacts, () => initialCheckinContactsState);
});

const getContacts = (state: ModuleState) => state.checkin.contacts;

export const checkinContactsSelectors = {
  getContacts,
  /** As a pre-check sends them. */
  getSelectedContacts: (state: ModuleState): { individualId: string }[] =>
    Object.entries(getContacts(state)).flatMap(([individualId, isSelected]) =>
      isSelected && individualId !== CHECKIN_CONTACT_NONE ? { individualId } : [],
    ),
  /** Whether the user has decided, be it for nobody. */
  hasRecipients: (state: ModuleState): boolean => Object.values(getContacts(state)).includes(true),
};

const [viewedAnnouncementsSelectors, viewedAnnouncementsActions, viewedAnnouncementsReducer] =
  createChecklistDuck('checkin/viewedAnnouncements');

export { viewedAnnouncementsActions, viewedAnnouncementsSelectors };

export const checkinReducer = combineReducers({
  campus: campusReducer,
  checkinConfig: configReducer,
  contacts: contactsReducer,
  selectedEvents: selectedEventsReducer,
  knownEvents: knownEventsReducer,
  viewedAnnouncements: viewedAnnouncementsReducer,
});
