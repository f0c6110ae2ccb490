// Screen for content that this app version doesn't support. A newer bundle may already be installed.
import { useEffect, useState } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { Shell } from '@/platform/shell';
import { NewFeatureAvailable } from './NewFeatureAvailable';

export function NewFeatureContainer() {
  const [installed, setInstalled] = useState('');
  useEffect(() => {
    Shell.currentBundleAsync()
      .then(setInstalled)
      .catch(error => console.warn('The next bundle is unknown', error));
  }, []);
  const isNewer = installed !== '' && installed !== Shell.currentBundle;
  return (
    <NewFeatureAvailable
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      restartApp={isNewer ? () => Shell.reloadBundle(installed) : undefined}
    />
  );
}
