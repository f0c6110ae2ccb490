// The body of the profile's MY LIST tab.
import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';
import ProfileMyListIllustration from '@/app/artwork/illustrations/ProfileMyListIllustration';
import { ProfileTabPlaceholder } from '@/app/design/placeholders/ProfileTabPlaceholder';
import { useTheme } from '@/app/design/theme/useTheme';
import { ProfileTabLabel } from '@/app/profile/names';

export function MyListTab({ header }: { header: ReactElement }) {
  const color = useTheme().themeColors.primary.default;
  return (
    <ScrollView>
      {header}
      <ProfileTabPlaceholder
        title={ProfileTabLabel.MY_LIST}
        renderGraphic={() => <ProfileMyListIllustration appPrimaryColor={color} size={120} />}
      />
    </ScrollView>
  );
}
