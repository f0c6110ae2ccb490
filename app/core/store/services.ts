// The platform services injected into thunks and sagas, so that tests can replace them.
import type { MediaContent } from '@/app/media/mediaContent';
import { alert } from '@/platform/alert';
import type { Alert } from '@/platform/alert/types';
import { IconSwitch } from '@/platform/appIcon';
import type { IconSwitchBridge } from '@/platform/appIcon/types';
import { Fingerprint } from '@/platform/attribution';
import type { FingerprintBridge } from '@/platform/attribution/types';
import { DeviceUtil } from '@/platform/device';
import type { Device } from '@/platform/device/types';
import { FileSystem } from '@/platform/files';
import type { FileSystemBridge } from '@/platform/files/types';
import { keyValue } from '@/platform/keyValue';
import type { KeyValue } from '@/platform/keyValue/types';
import { iosPush } from '@/platform/push';
import type { IosPush } from '@/platform/push/types';

export interface Services {
  alert: Alert;
  storage: KeyValue;
  Fingerprint: FingerprintBridge;
  IconSwitch: IconSwitchBridge;
  FileSystem: FileSystemBridge;
  iosPush: IosPush;
  platform: Pick<Device, 'os' | 'osVersion'>;
  /** The store takes it from the feature that registers it. */
  mediaContent: MediaContent;
}

/** For a store without the content feature, which has no items and no cards. */
export const emptyMediaContent: MediaContent = {
  fetchItemIfNeeded: () => async () => {},
  getItem: () => undefined,
  getCardByUuid: () => null,
  UnderVideo: () => null,
};

export const thunkServices: Services = {
  alert,
  storage: keyValue,
  Fingerprint,
  IconSwitch,
  FileSystem,
  iosPush,
  platform: DeviceUtil,
  mediaContent: emptyMediaContent,
};
