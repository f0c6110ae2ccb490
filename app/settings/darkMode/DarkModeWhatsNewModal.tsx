// Announces dark mode, until the user has closed the popup once.
import { useState } from 'react';
import { lazyLayer } from '@/app/core/lazy/lazyLayer';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { setHasSeenDarkModeModal } from '@/app/profile/user';
import { DeviceUtil } from '@/platform/device';
import { links } from '@/platform/links';
import { isDarkModeWhatsNewModalVisible } from './isDarkModeWhatsNewModalVisible';

const DarkModeWhatsNew = lazyLayer(async () => (await import('./DarkModeWhatsNew')).DarkModeWhatsNew);

export function DarkModeWhatsNewModal() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(isDarkModeWhatsNewModalVisible);
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  // The popup and its picture load only for those who see them. It stays mounted, so that it can slide out.
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible && !wasVisible) setWasVisible(true);
  if (!wasVisible) return null;
  return (
    <DarkModeWhatsNew
      visible={visible}
      appPrimaryColor={appPrimaryColor}
      onGoToSettings={openSystemSettings}
      onClose={() => dispatch(setHasSeenDarkModeModal())}
    />
  );
}

/** The popup stays, and is there when the user returns. */
const openSystemSettings = () =>
  (DeviceUtil.os === 'ios' ? links.openAppSettings() : links.openDisplaySettings()).catch(error =>
    console.warn('The system settings could not be opened', error),
  );
