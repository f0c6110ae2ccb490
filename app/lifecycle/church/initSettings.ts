// Loads the church's settings when the church is loaded.

import { Analytics } from '@/app/core/analytics/analytics';
import type { Thunk } from '@/app/core/store/state';
import { type ContentSetting, getSetting, Settings } from '@/app/design/church/settings';
import { settingsInit, settingsReadFailed } from '@/app/design/church/settingsSlice';
import { getEntitledProfileTabs, updateProfileTabs } from '@/app/profile/profile';
import { SettingsDao } from '@/app/storage/content/SettingsDao';
import { getActiveTenantUuid } from '@/app/tenant/tenant';
import { onboardingAnalytics } from './onboardingAnalytics';

/** Without an identity key, events keep the one they have. */
export function initializeAnalyticsFromSettings(
  rows: ContentSetting[],
  identityKey = Analytics.getSavedConfig()?.identity_key,
): void {
  const settings = new Settings(new Map(rows.map(row => [row.id, row])));
  onboardingAnalytics.init(
    getSetting(settings, 'aws.app.id', ''),
    getSetting(settings, 'app.application.uuid', ''),
    identityKey,
  );
}

/** Settings that can't be read count as none: those of another church must not stay. */
export const initSettings = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const owner = getActiveTenantUuid(getState());
  const rows = await new SettingsDao().getAll();
  if (owner !== getActiveTenantUuid(getState())) return;
  initializeAnalyticsFromSettings(rows ?? []);
  dispatch(rows ? settingsInit(rows) : settingsReadFailed());
  // The church's record isn't fetched after a first connection or an offline start, and one tab depends on a setting.
  dispatch(updateProfileTabs(getEntitledProfileTabs(getState())));
};
