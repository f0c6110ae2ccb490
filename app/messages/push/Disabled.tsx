import { lazyIllustration } from '@/app/artwork/lazyIllustration';
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import * as Images from '@/app/images/images';
import { expo } from '@/app.json';
import { PushNotice } from './PushNotice';

const NotificationBellIllustration = lazyIllustration(
  () => import('@/app/artwork/illustrations/NotificationBellIllustration'),
);

const isRefreshed = featureFlags.APP_UI_REFRESH();
const isThemed = featureFlags.DARK_MODE();

const refreshedText = `Stay updated with ${expo.name}. Click 'ALLOW' to be the first to know about events, sermons, and announcements`;
const themedText = 'Never miss out on any updates by enabling notifications in your device settings.';
const plainText = 'Go to settings in your phone to enable push notifications';

function Picture({ appPrimaryColor }: { appPrimaryColor: string }) {
  if (isRefreshed) return <NotificationBellIllustration appPrimaryColor={appPrimaryColor} size={116} />;
  return isThemed ? (
    <CircleMask icon="NotificationDisabled" iconType={IconType.SVG} size={48} />
  ) : (
    <CircleMask circleSize={90} image={Images.notificationsOff} size={56} />
  );
}

/** Notice that notifications are disabled for this app. */
export const Disabled = ({ appPrimaryColor }: { appPrimaryColor: string }) => (
  <PushNotice
    picture={<Picture appPrimaryColor={appPrimaryColor} />}
    heading="Enable Notifications"
    text={isThemed ? (isRefreshed ? refreshedText : themedText) : plainText}
  />
);
