import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { ListItemSetting, ListItemSettingDivider } from '@/app/design/settingsRows/ListItemSetting';
import { SettingsSectionHeader } from '@/app/design/settingsRows/SettingsSectionHeader';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { EditProfileRow, MyProfileRow } from '@/app/profile/settingsRows/ProfileRows';
import { profileHeaderStyles } from '@/app/profile/settingsRows/profileHeaderStyles';
import { action } from '@/catalogue/engine/action';
import { StorySection } from '@/catalogue/support/StorySection';

export function ProfileRows() {
  const { header, editIcon } = useThemedStyles(profileHeaderStyles);
  const backgroundColor = useTheme().themeColors.primary.background;
  const row = {
    backgroundColor,
    headerStyle: [header, { backgroundColor }],
    editIcon: <Icon name="ui-pencil" iconType={IconType.UI} size={16} style={editIcon} />,
  };
  return (
    <ScrollView>
      <StorySection title="Signed in">
        <EditProfileRow {...row} avatar="" userName="Hannah Marsh" editProfile={action('editProfile')} />
      </StorySection>
      <StorySection title="Signed out">
        <MyProfileRow {...row} networkStatus signIn={action('signIn')} />
      </StorySection>
      <StorySection title="Signed out and offline">
        <MyProfileRow {...row} networkStatus={false} signIn={action('signIn')} />
      </StorySection>
    </ScrollView>
  );
}

export const SettingsSection = () => (
  <View style={styles.section}>
    <SettingsSectionHeader title="CHURCH SETTINGS" />
    <ListItemSettingDivider />
    <ListItemSetting title="My Campus" subtitle="Harbour" showArrow action={action('campus')} />
    <ListItemSetting title="Privacy policy" showArrow action={action('privacy')} />
    <ListItemSetting
      title="Disconnect The Church of the Good Shepherd on the Hill"
      action={action('disconnect')}
    />
  </View>
);

const styles = StyleSheet.create({ section: { paddingLeft: 20 } });
