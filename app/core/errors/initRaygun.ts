// Initializes crash reporting; reports are queued until then, so an aborted start-up must call it too. It
// reads no flags, since it may run before they are loaded.

import { getShellCapabilityVersion } from '@/app/core/config/environment';
import { crash, crashApiKey } from '@/platform/crash';
import { DeviceUtil, deviceFacts } from '@/platform/device';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { Shell } from '@/platform/shell';
import { cleanReport } from './cleanReport';

const launchFacts = {
  device_id: () => getItemFromStorage(Storage.DEVICE_UUID),
  app_version: () => getItemFromStorage(Storage.APP_VERSION),
  db_version: () => getItemFromStorage(Storage.DB_VERSION),
  shell_version: () => Shell.shellVersion,
  bundle_version: () => Shell.currentBundle,
  capability_version: () => String(getShellCapabilityVersion()),
  device_manufacturer: deviceFacts.manufacturer,
  device_model_id: deviceFacts.modelId,
  device_model_name: deviceFacts.model,
  device_brand: deviceFacts.brand,
  device_os: () => DeviceUtil.os,
  device_os_version: deviceFacts.systemVersion,
  bundle_id: deviceFacts.applicationId,
};

type CrashCustomData = Partial<Record<keyof typeof launchFacts, string | null>>;

/** Reports go out all the same when the phone keeps some of its facts to itself. */
async function gatherCustomData(): Promise<CrashCustomData> {
  const names = Object.keys(launchFacts) as (keyof typeof launchFacts)[];
  const answers = await Promise.allSettled(names.map(async name => launchFacts[name]()));
  const failed = answers.find(answer => answer.status === 'rejected');
  if (failed) console.error('Crash reports lack facts about the phone', failed.reason);
  return Object.fromEntries(
    answers.flatMap((answer, index) => (answer.status === 'fulfilled' ? [[names[index], answer.value]] : [])),
  );
}

export async function initRaygun(): Promise<void> {
  const customData = await gatherCustomData();
  crash.setCustomData(customData);
  crash.setUser(customData.device_id ?? '');
  crash.setVersion(Shell.currentBundle);
  crash.beforeSend(cleanReport);
  crash.init({ apiKey: crashApiKey });
}
