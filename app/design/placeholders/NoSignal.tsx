// Shown in place of content that needs the network while the phone is offline.
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import { ProfileTabPlaceholder, type ProfileTabPlaceholderProps } from './ProfileTabPlaceholder';

const texts = { title: 'No Internet Connection', subtitle: 'Please check your data or wifi connection' };
const legacyTexts = { title: texts.title, subtitle: `${texts.subtitle}.` };

export const NoSignal = ({ containerStyle }: Pick<ProfileTabPlaceholderProps, 'containerStyle'>) => (
  <ProfileTabPlaceholder
    {...(featureFlags.APP_UI_REFRESH() ? texts : legacyTexts)}
    renderGraphic={() => <CircleMask icon="NoSignal" iconType={IconType.SVG} size={85} circleSize={140} />}
    containerStyle={containerStyle}
  />
);
