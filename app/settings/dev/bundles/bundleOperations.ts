// Replaces the script bundle that runs next. The choice is stored, so that the regular check keeps it.
import { getDevSettings, saveDevSettings } from '@/app/core/config/devSettings';
import type { AppDispatch } from '@/app/core/store/state';
import { type VersionRecord, VersionService } from '@/app/services/mobile/versions';
import { setVersionInfo } from '@/app/tenant/versions';
import { DeviceUtil } from '@/platform/device';
import { Shell } from '@/platform/shell';

/** What the QR code of a branch's bundle says. */
export interface ScannedBundle {
  /** The address of the bundle for this platform. */
  url: string;
  branch: string;
  /** When it was built. */
  time: string;
}

export function getScannedBundleVersion(shellVersion: string): string {
  const [, major = 0, minor = 0] = /^(\d+)\.(\d+)\.\d+([-+].*)?$/.exec(shellVersion) ?? [];
  return `${major}.${minor}.999999`;
}

/** The name under which every scanned bundle is installed. */
export const ScannedBundleVersion = getScannedBundleVersion(Shell.shellVersion);

export function parseBundleJson(text: string): ScannedBundle | null {
  let code: Record<string, unknown> | null;
  try {
    code = JSON.parse(text);
  } catch {
    return null;
  }
  const url = code?.[DeviceUtil.os];
  const { branch, time } = code ?? {};
  return url && branch && time ? { url: String(url), branch: String(branch), time: String(time) } : null;
}

export async function installBundle({ url, version }: { url: string; version: string }): Promise<void> {
  const { attributes } = await Shell.installBundleAsync(url, version);
  if (Number.parseInt(attributes.StatusCode ?? '', 10) >= 400) throw new Error('Error downloading bundle');
  Shell.markBundleAsCurrent(version);
}

/** Holds from the next start on. */
export function updateBundleOverride(
  override: { version?: string; branch?: string; time?: string } | null,
): Promise<void> {
  return saveDevSettings({
    ...getDevSettings(),
    bundleOverrideVersion: override?.version ?? null,
    bundleOverrideBranch: override?.branch ?? null,
    bundleOverrideTime: override?.time ?? null,
  });
}

export async function installBundleFromScan({ url, branch, time }: ScannedBundle): Promise<string> {
  await installBundle({ url, version: ScannedBundleVersion });
  await updateBundleOverride({ version: ScannedBundleVersion, branch, time });
  return ScannedBundleVersion;
}

async function fetchAnnouncedBundle(dispatch: AppDispatch): Promise<{ url: string; version: string }> {
  const record: VersionRecord | null = await new VersionService().getVersionInfo();
  dispatch(setVersionInfo(record));
  const url = DeviceUtil.os === 'ios' ? record?.bundle_url_ios : record?.bundle_url_android;
  const version = record?.bundle_version;
  if (!url || !version) throw new Error('The server announces no bundle');
  return { url, version };
}

/** Takes the announced bundle's URL, with this version in place of its own. */
export async function installBundleVersion(version: string, dispatch: AppDispatch): Promise<string> {
  const announced = await fetchAnnouncedBundle(dispatch);
  await installBundle({ url: announced.url.replace(announced.version, () => version), version });
  await updateBundleOverride({ version });
  return version;
}

/** Goes back to the bundle that the server announces. */
export async function resetCurrentBundle(dispatch: AppDispatch): Promise<string> {
  const announced = await fetchAnnouncedBundle(dispatch);
  await installBundle(announced);
  await updateBundleOverride(null);
  return announced.version;
}
