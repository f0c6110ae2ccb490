import { lazyIllustration } from '@/app/artwork/lazyIllustration';
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import {
  ProfileTabPlaceholder,
  type ProfileTabPlaceholderProps,
} from '@/app/design/placeholders/ProfileTabPlaceholder';

const Illustration = lazyIllustration(
  () => import('@/app/artwork/illustrations/ProfileNoGivingStatementsIllustration'),
);

interface Props extends Pick<ProfileTabPlaceholderProps, 'containerStyle'> {
  appPrimaryColor: string;
}

const text = 'Giving Statements will appear here when they are published by your church';

export const NoStatementsAvailable = ({ appPrimaryColor, containerStyle }: Props) => (
  <ProfileTabPlaceholder
    title="No Statements Available"
    subtitle={featureFlags.APP_UI_REFRESH() ? text : `${text}.`}
    renderGraphic={() =>
      featureFlags.APP_UI_REFRESH() ? (
        <Illustration appPrimaryColor={appPrimaryColor} size={120} />
      ) : (
        <CircleMask icon="Document" iconType={IconType.SVG} size={56} />
      )
    }
    containerStyle={containerStyle}
  />
);
