// Reads what the church has set for its app, when the church is loaded.
import { type ContentSetting, getSetting, Settings } from '@/app/design/church/settings';
import { settingsInit } from '@/app/design/church/settingsSlice';
import { Analytics } from '@/app/shell/analytics';
import type { Thunk } from '@/app/shell/state';
import { SettingsDao } from '@/app/storage/content/SettingsDao';
import { onboardingAnalytics } from './onboardingAnalytics';
import { getActiveTenantUuid } from './tenant';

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
  const rows = (await new SettingsDao().getAll()) ?? [];
  if (owner !== getActiveTenantUuid(getState())) return;
  initializeAnalyticsFromSettings(rows);
  dispatch(settingsInit(rows));
};
