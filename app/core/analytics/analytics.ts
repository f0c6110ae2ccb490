// The analytics client: sends events with the device and user attributes that every event carries.

import { display } from '@/app/core/devTools';
import { ChainedError } from '@/lib/errors/chainedError';
import { analytics } from '@/platform/analytics';
import type { AnalyticsConfig } from '@/platform/analytics/types';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { Shell } from '@/platform/shell';

export const DEFAULT_PINPOINT_REGION = 'us-east-1';

type Attributes = Record<string, string | null | undefined>;

export interface AnalyticsEvent {
  event: string;
  /** Names in PascalCase. One without a value is left out. */
  attributes?: Attributes;
  metrics?: Record<string, number | string>;
}

const defaultConfig: AnalyticsConfig = { region: DEFAULT_PINPOINT_REGION };

let config: AnalyticsConfig | undefined;

async function getDefaultAttributes(owner: AnalyticsConfig): Promise<Attributes> {
  const [DeviceUUID, UserUUID, DBVersion] = await Promise.all(
    [Storage.DEVICE_UUID, Storage.USER_UUID, Storage.DB_VERSION].map(getItemFromStorage),
  );
  return {
    DeviceUUID,
    UserUUID,
    DBVersion,
    ShellVersion: Shell.shellVersion,
    BundleVersion: Shell.currentBundle,
    ShellCapabilityVersion: Shell.shellCapabilityVersion,
    ApplicationUUID: owner.application_uuid || null,
    IdentityKey: owner.identity_key || null,
    CampusUUID: owner.campus_uuid || null,
  };
}

const withValue = (attributes: Attributes) =>
  Object.fromEntries(
    Object.entries(attributes).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );

/** An event belongs to the church and user of its moment, whoever comes while the phone looks up its entries. */
async function send({ event, attributes, metrics }: AnalyticsEvent, owner = config ?? defaultConfig) {
  const all = withValue({ ...(await getDefaultAttributes(owner)), ...attributes });
  analytics.saveEvent({ event, attributes: all, ...(metrics && { metrics }) }, owner);
}

export const Analytics = {
  /** Identity and campus stay unless the new configuration names others, be it empty ones. */
  initAnalytics(next: AnalyticsConfig): void {
    config = { identity_key: config?.identity_key, campus_uuid: config?.campus_uuid, ...next };
    try {
      analytics.init(config);
    } catch (error) {
      sendManualRaygun(new ChainedError(error, 'Failed to initialize analytics module'));
    }
  },

  /** Nobody waits for an event. */
  saveEvent(event: AnalyticsEvent): void {
    display('analytics', { name: 'Analytics', preview: event.event, value: event });
    send(event).catch(error => sendManualRaygun(new ChainedError(error, 'Failed to send analytics event')));
  },

  /** Holds from the next event on. */
  updateDefaultAttributes(attributes: Partial<AnalyticsConfig>): void {
    config = { ...defaultConfig, ...config, ...attributes };
  },

  getSavedConfig: () => config,
};
