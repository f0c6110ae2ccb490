// For content that this version of the app doesn't know yet. It may already wait on the phone.
import { useEffect, useState } from 'react';
import { Shell } from '../../../platform/shell';
import { getAppPrimaryColor } from '../../design/theme/themeSlice';
import { useAppSelector } from '../../shell/hooks';
import { NewFeatureAvailable } from '../../tenant/NewFeatureAvailable';

export default function NewFeatureContainer() {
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
