// Analytics events for finding, connecting to and leaving a church.

import { Analytics, DEFAULT_PINPOINT_REGION } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { ActivationSource, AnalyticsState } from '@/app/tenant/names';
import type { Coordinates } from '@/app/tenant/tenant';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { readChurch } from './storedRecords';

type Names = typeof AnalyticsEventNames;
type EventName = { [Name in keyof Names]: Names[Name] extends string ? Name : never }[keyof Names];
type Attributes = Record<string, string | null>;

const send = (event: EventName, attributes?: Attributes, Duration?: number) =>
  Analytics.saveEvent({
    event: AnalyticsEventNames[event],
    attributes,
    metrics: Duration === undefined ? undefined : { Duration },
  });

function processed(source: string): EventName {
  if (source === ActivationSource.CAMPAIGN) return 'OnboardCampaignProcessed';
  if (source === ActivationSource.CLIPBOARD) return 'OnboardClipboardProcessed';
  if (source === ActivationSource.DEEPLINK) return 'OnboardDeeplinkProcessed';
  return 'OnboardFingerprintProcessed';
}

function failed(reason?: string | null) {
  if (reason === AnalyticsState.TIMEOUT) return AnalyticsState.TIMEOUT;
  return reason === AnalyticsState.MULTIPLE_CANDIDATES ? AnalyticsState.CONFLICT : AnalyticsState.NO_MATCH;
}

export const onboardingAnalytics = {
  init(appId: string | null, applicationUuid: string, identityKey?: string | null): void {
    Analytics.initAnalytics({
      app_id: appId,
      cognito_id: null,
      region: DEFAULT_PINPOINT_REGION,
      application_uuid: applicationUuid,
      identity_key: identityKey,
    });
  },

  /** Without a church; the user stays the same. */
  reset(): void {
    Analytics.initAnalytics({ app_id: null, cognito_id: null, region: DEFAULT_PINPOINT_REGION });
  },

  fingerprintSucceeded: (UUID: string, source: string, durationMs: number) =>
    send(processed(source), { State: AnalyticsState.MATCH, UUID }, durationMs),

  /** Without a source, the attribution itself has failed. */
  fingerprintFailed: (source?: string | null, reason?: string | null) =>
    send(source == null ? 'OnboardFingerprintFailed' : processed(source), { State: failed(reason) }),

  onboardingStarted: (restarted: boolean) => send(restarted ? 'OnboardingRestarted' : 'OnboardStarted'),

  tenantActivated: (UUID: string, Source: string) => send('TenantActivated', { UUID, Source }),

  /** Names the stored church, so whoever removes that waits. */
  async tenantDeactivated(): Promise<void> {
    const church = readChurch(await getItemFromStorage(Storage.ACTIVE_TENANT));
    if (church) send('TenantDeactivated', { UUID: church.tenantId });
  },

  tenantSwitched: (UUID: string, previousTenantId: string) =>
    send('TenantReactivated', { UUID, Source: previousTenantId }),

  keywordSucceeded: (UUID: string, Name: string, durationMs: number) =>
    send('TenantKeywordEntered', { Name, State: AnalyticsState.MATCH, UUID }, durationMs),

  keywordFailed: (Name: string) => send('TenantKeywordEntered', { Name, State: AnalyticsState.NO_MATCH }),

  showSearchScreen: () => send('TenantKeywordToSearch'),
  hideSearchScreen: () => send('TenantSearchCancelled'),

  searchQueryEntered: (
    Name: string,
    durationMs: number,
    coordinates: Coordinates | null,
    resultCount: number,
  ) =>
    send(
      'TenantSearchEntered',
      { Name, State: String(resultCount), Type: coordinates ? 'withLocation' : 'withoutLocation' },
      durationMs,
    ),

  searchResultSelected: (UUID: string, Name: string, position: number) =>
    send('TenantSearchResultSelected', { UUID, Position: String(position), Name }),

  appendingTenantStarted: () => send('AppendingTenantStarted'),
  appendingTenantCancelled: () => send('AppendingTenantCancelled'),
};
