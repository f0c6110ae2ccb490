import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import * as Images from '@/app/images/images';
import { PushNotice } from './PushNotice';

/** Notice for a user who hasn't answered the notification permission yet. */
export const Request = () => (
  <PushNotice
    picture={
      featureFlags.DARK_MODE() ? (
        <CircleMask icon="NotificationBell" iconType={IconType.SVG} size={56} />
      ) : (
        <CircleMask circleSize={90} image={Images.notifications} size={56} />
      )
    }
    heading="Notifications"
    text="Enable notifications so we can send you updates!"
  />
);
