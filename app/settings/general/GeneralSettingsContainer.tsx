// The screen of a container of the type "settings": keeps the screen on, and shows the versions.
import { useEffect, useState } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getPrimaryColor } from '@/app/design/church/colors';
import { getSettings } from '@/app/design/church/settingsSlice';
import { copyToClipboard } from '@/app/settings/copyToClipboard';
import { getDatabaseVersion, readAppVersion } from '@/app/settings/versionFacts';
import { toast } from '@/platform/alert';
import { DeviceUtil } from '@/platform/device';
import { KeepAwakeAndroid } from '@/platform/keepAwake';
import { runtime } from '@/platform/runtime';
import { Shell } from '@/platform/shell';
import { GeneralSettingsView, type VersionRow } from './GeneralSettingsView';

/**
 * The labels end in a colon and a space because label and value are joined as they are, both for
 * one row and for all. Without a toggle function the view is told that the choice can't be
 * offered.
 */
export function GeneralSettingsContainer() {
  const settings = useAppSelector(getSettings);
  const { appVersion, shellVersion, bundleVersion } = useVersions();
  const { keepAwake, toggleKeepAwake } = useKeepAwake();
  const rows: VersionRow[] = [
    { label: 'App Version: ', value: appVersion },
    { label: 'Shell Version: ', value: shellVersion },
    { label: 'Bundle Version: ', value: bundleVersion },
    { label: 'Db Version: ', value: getDatabaseVersion(settings) },
  ];
  return (
    <GeneralSettingsView
      color={getPrimaryColor(settings)}
      keepAwake={keepAwake}
      // Only Android restores the choice at the next start.
      toggleKeepAwake={DeviceUtil.os === 'android' ? toggleKeepAwake : undefined}
      rows={rows}
      copyRow={({ label, value }) => copy(label + value, label)}
      copyAll={() => copy(rows.map(({ label, value }) => `${label}${value}\n`).join(''), 'All')}
    />
  );
}

const notRead = '...';

/**
 * Each version starts as "..." and keeps that when its value is empty or can't be read.
 */
function useVersions() {
  const [versions, setVersions] = useState({
    appVersion: notRead,
    shellVersion: notRead,
    bundleVersion: notRead,
  });
  useEffect(() => {
    async function read() {
      await runtime.afterInteractions();
      const { shellVersion, currentBundle } = Shell;
      // The shell's values are at hand and shown before the wait for the app version. Both updates
      // build on the known state, so neither wipes out the other's fields, and a failure to read
      // the app version leaves these two in place.
      setVersions(known => ({
        ...known,
        shellVersion: shellVersion || notRead,
        bundleVersion: currentBundle || notRead,
      }));
      const appVersion = await readAppVersion();
      setVersions(known => ({ ...known, appVersion: appVersion || notRead }));
    }
    read().catch(error => console.warn('The versions could not be read', error));
  }, []);
  return versions;
}

/**
 * The switch starts as off and is corrected once the stored choice arrives. That answer is a
 * string: "true" means on, and anything else, or a failed reading, means off.
 */
function useKeepAwake() {
  const [keepAwake, setKeepAwake] = useState(false);
  useEffect(() => {
    KeepAwakeAndroid.getKeepScreenOn()
      .then(answer => setKeepAwake(answer === 'true'))
      .catch(error => console.warn('Whether the screen stays on could not be read', error));
  }, []);
  // Hands the new choice to the platform and updates the switch in the same step, without waiting
  // for a confirmation.
  const toggleKeepAwake = () => {
    KeepAwakeAndroid.setKeepScreenOn(!keepAwake);
    setKeepAwake(!keepAwake);
  };
  return { keepAwake, toggleKeepAwake };
}

async function copy(text: string, name: string): Promise<void> {
  // The toast depends on the result of the copying, so a failed copy is not announced as done.
  if (await copyToClipboard(text)) toast(`${name} Copied`);
}
