// Hook that runs one bundle installation behind a modal, and ends it with an alert.
import { useState } from 'react';
import { delay } from '@/lib/async/delay';
import { alert } from '@/platform/alert';
import { Shell } from '@/platform/shell';
import { DownloadingModal } from './DownloadingModal';

/** iOS shows no alert while a modal is closing. */
const timeToClose = 100;

interface Installation {
  /** Gives the name of the bundle that it has installed. */
  installTask(): Promise<string>;
  /** Called once the tester has seen that it failed. */
  onDownloadError?: () => void;
}

export function useInstallBundle() {
  const [isInstalling, setIsInstalling] = useState(false);

  async function installBundle({ installTask, onDownloadError }: Installation): Promise<void> {
    setIsInstalling(true);
    const version = await installTask().catch(() => undefined);
    setIsInstalling(false);
    await delay(timeToClose);
    if (version === undefined) {
      const button = { text: 'OK', onPress: onDownloadError };
      alert('Error installing bundle', undefined, [button], { cancelable: false });
    } else {
      const button = { text: 'Restart', onPress: () => Shell.reloadBundle(version) };
      alert('Restart to apply bundle', undefined, [button], { cancelable: false });
    }
  }

  return { installBundle, renderDialog: () => <DownloadingModal isVisible={isInstalling} /> };
}
