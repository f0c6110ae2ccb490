// The `settings` slice: the active church's settings, and testers' overrides.
import type { UnknownAction } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { isProductionBuild } from '@/app/core/config/environment';
import { settingsActionTypes } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import { getTitleBarFontColor } from './colors';
import {
  type ContentSetting,
  getSetting,
  OverriddenSettings,
  type SettingOverride,
  type SettingRows,
  Settings,
} from './settings';

export interface SettingsState {
  current: Settings;
  initialised: boolean;
  /** The church's settings couldn't be read, so the defaults apply. */
  hasFailed: boolean;
  overrides: ReadonlyMap<string, SettingOverride>;
}

declare module '@/app/core/store/state' {
  interface RootState {
    settings: SettingsState;
  }
}

const { SETTINGS_INIT, SET_SETTING_OVERRIDE, REMOVE_SETTING_OVERRIDE, RESET_SETTING_OVERRIDES } =
  settingsActionTypes;

export const settingsInit = (settings: ContentSetting[]) => ({ type: SETTINGS_INIT, settings }) as const;

export const settingsReadFailed = () => ({ type: 'settings/READ_FAILED' }) as const;

export const setSettingOverride = (name: string, value: unknown, enabled: boolean) =>
  ({ type: SET_SETTING_OVERRIDE, name, value, enabled }) as const;

export const removeSettingOverride = (name: string) => ({ type: REMOVE_SETTING_OVERRIDE, name }) as const;

export const resetSettingOverrides = () => ({ type: RESET_SETTING_OVERRIDES }) as const;

type SettingsAction =
  | ReturnType<typeof settingsInit>
  | ReturnType<typeof settingsReadFailed>
  | ReturnType<typeof setSettingOverride>
  | ReturnType<typeof removeSettingOverride>
  | ReturnType<typeof resetSettingOverrides>;

const isSameRow = (row: ContentSetting, other?: ContentSetting) =>
  row.val === other?.val && row.val_type === other.val_type && row.enabled === other.enabled;

const areSameRows = (rows: SettingRows, others: SettingRows) =>
  rows.size === others.size && [...rows].every(([id, row]) => isSameRow(row, others.get(id)));

function withOverrides(state: SettingsState, overrides: SettingsState['overrides']): SettingsState {
  if (isProductionBuild()) return state;
  return { ...state, overrides, current: new OverriddenSettings(state.current.getAllRaw(), overrides) };
}

const initialState: SettingsState = {
  current: new Settings(),
  initialised: false,
  hasFailed: false,
  overrides: new Map(),
};

export function settings(state = initialState, action: SettingsAction | UnknownAction): SettingsState {
  const known = action as SettingsAction;
  switch (known.type) {
    case SETTINGS_INIT: {
      const rows = new Map(known.settings.map(row => [row.id, row]));
      const present = state.current.getAllRaw();
      // Equal rows keep the same object, and with it all that was worked out from it.
      if (present.size && areSameRows(rows, present)) return state;
      return { ...state, current: new Settings(rows), initialised: true, hasFailed: false };
    }
    case 'settings/READ_FAILED':
      return { ...state, current: new Settings(), initialised: true, hasFailed: true };
    case SET_SETTING_OVERRIDE: {
      const { name, value, enabled } = known;
      return withOverrides(state, new Map(state.overrides).set(name, { value, enabled }));
    }
    case REMOVE_SETTING_OVERRIDE:
      return withOverrides(state, new Map([...state.overrides].filter(([name]) => name !== known.name)));
    case RESET_SETTING_OVERRIDES:
      return withOverrides(state, new Map());
    default:
      return state;
  }
}

export const getSettings = (state: RootState) => state.settings.current;
export const getHaveSettingsFailed = (state: RootState) => state.settings.hasFailed;
export const isSettingsInitialised = (state: Partial<RootState>) => state.settings?.initialised ?? false;

const select = <Value>(read: (current: Settings) => Value) => createSelector(getSettings, read);

export const getAppTitleBarFontColor = select(current => getTitleBarFontColor(current));
export const getIsDhsEnabled = select(current => getSetting(current, 'app.dhs.enabled', false));
export const getApplicationUuid = select(current => getSetting(current, 'app.application.uuid', ''));
export const getSelectCampusText = select(current =>
  getSetting(current, 'ui.select.campus.title', 'Please select your campus'),
);
export const getApplicationGivingLink = select(current =>
  getSetting<string | null>(current, 'app.application.giving_link', null),
);

const isOn = (key: string) => (state: RootState) => Boolean(getSetting(getSettings(state), key));

export const getIsProfileEnabled = isOn('app.profile.enabled');
export const getIsMyGivingEnabled = isOn('app.profile.my_giving.enabled');
export const getIsGivingStatementsEnabled = isOn('app.profile.my_giving.statements.enabled');
export const getIsDarkModeEnabled = isOn('app.dark_mode.enabled');
