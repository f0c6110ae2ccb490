// Shown in place of content that failed to load.
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import { ProfileTabPlaceholder, type ProfileTabPlaceholderProps } from './ProfileTabPlaceholder';

const texts = { title: 'Service Temporarily Unavailable', subtitle: 'Please come back and try again later' };
const legacyTexts = { title: 'Service temporarily unavailable', subtitle: `${texts.subtitle}.` };

export const NoService = ({ containerStyle }: Pick<ProfileTabPlaceholderProps, 'containerStyle'>) => (
  <ProfileTabPlaceholder
    {...(featureFlags.APP_UI_REFRESH() ? texts : legacyTexts)}
    renderGraphic={() => <CircleMask icon="NoService" iconType={IconType.SVG} size={85} circleSize={140} />}
    containerStyle={containerStyle}
  />
);
