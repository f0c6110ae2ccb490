import { getAppIconName, setAlternateAppIcon } from 'expo-alternate-app-icons';
import { createIconSwitch } from './createIconSwitch';

export const IconSwitch = createIconSwitch({
  getAppIconName,
  // The module's type lists the icons of the latest prebuild.
  setAlternateAppIcon: name => setAlternateAppIcon(name as Parameters<typeof setAlternateAppIcon>[0]),
});
