// The body of the profile's MY GIVING tab.
import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';
import ProfileMyGivingIllustration from '@/app/artwork/illustrations/ProfileMyGivingIllustration';
import { ProfileTabPlaceholder } from '@/app/design/placeholders/ProfileTabPlaceholder';
import { useTheme } from '@/app/design/theme/useTheme';
import { ProfileTabLabel } from '@/app/profile/names';

export function MyGivingTab({ header }: { header: ReactElement }) {
  const color = useTheme().themeColors.primary.default;
  return (
    <ScrollView>
      {header}
      <ProfileTabPlaceholder
        title={ProfileTabLabel.MY_GIVING}
        renderGraphic={() => <ProfileMyGivingIllustration appPrimaryColor={color} size={120} />}
      />
    </ScrollView>
  );
}
