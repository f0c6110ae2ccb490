// What the life of a church in the app tells the analytics service.
import { Analytics, DEFAULT_PINPOINT_REGION } from '../shell/analytics';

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
};
