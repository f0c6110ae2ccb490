// The editor's main page: pictures, names and email address, and the rows that lead to the other details.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { ListItemSetting, ListItemSettingDivider } from '@/app/design/settingsRows/ListItemSetting';
import { SettingsSectionHeader } from '@/app/design/settingsRows/SettingsSectionHeader';
import { UnverifiedTag, VerifiedTag } from '@/app/profile/ColorTag';
import { BasicInfoFields, fieldGap } from '@/app/profile/forms/BasicInfoFields';
import { type Countries, getCountryLabel } from '@/app/profile/forms/countries';
import type { Profile } from '@/app/services/identity/types';
import { useForm } from '@/lib/forms/hooks';
import { formatBirthDate } from './birthDate';
import { EditPage, pageMargin, SaveButton } from './EditPage';
import { MobileNumberRow } from './MobileNumberRow';
import { PictureTabs, type PictureTabsProps } from './PictureTabs';

export interface ProfileEditViewProps extends PictureTabsProps {
  /** The stored profile, without the form's edits. */
  profileDetails: Profile;
  countries: Countries;
  updateProfileLoading: boolean;
  isResendEmailLoading: boolean;
  onEditMobileNumber(): void;
  onEditBirthDate(): void;
  onEditMailingAddress(): void;
  onVerifyEmail(): void;
}

export function ProfileEditView(props: ProfileEditViewProps) {
  const { profileDetails, countries, appPrimaryColor, networkStatus, updateProfileLoading } = props;
  const { emailAddressVerified, mobileNumber, birthDate } = profileDetails;
  const isEnabled = !!networkStatus && !updateProfileLoading;
  // The legacy look, without dark mode, has no email verification.
  const showsVerification = featureFlags.EDA_PHASE_1() && featureFlags.DARK_MODE();
  const { dirty, submitForm } = useForm();
  const Tag = emailAddressVerified ? VerifiedTag : UnverifiedTag;
  return (
    <EditPage>
      <PictureTabs
        appPrimaryColor={appPrimaryColor}
        avatar={props.avatar}
        networkStatus={networkStatus}
        onChangeAvatarEditTab={props.onChangeAvatarEditTab}
        tabNavigationState={props.tabNavigationState}
        uploadAvatar={props.uploadAvatar}
        uploadWallpaper={props.uploadWallpaper}
        wallpaper={props.wallpaper}
      />
      <View style={styles.form}>
        <BasicInfoFields
          color={appPrimaryColor}
          disabled={!isEnabled}
          emailTag={showsVerification && <Tag style={styles.tag} />}
          showDot
        />
        {showsVerification && !emailAddressVerified ? (
          <FlatButton
            containerStyle={styles.verify}
            isLoading={props.isResendEmailLoading}
            label="Verify email?"
            onPress={props.onVerifyEmail}
          />
        ) : (
          <View style={styles.gap} />
        )}
        <MobileNumberRow
          country={getCountryLabel(countries, mobileNumber.countryCode)}
          disabled={!isEnabled}
          number={mobileNumber.number ?? ''}
          onPress={props.onEditMobileNumber}
        />
        <SettingsSectionHeader title="ABOUT ME" />
        <ListItemSettingDivider />
        <ListItemSetting
          action={isEnabled ? props.onEditBirthDate : undefined}
          showArrow={isEnabled}
          subtitle={formatBirthDate(birthDate)}
          title="Birthdate"
        />
        <SettingsSectionHeader title="OTHER DETAILS" />
        <ListItemSettingDivider />
        <ListItemSetting
          action={updateProfileLoading ? undefined : props.onEditMailingAddress}
          showArrow
          title="Mailing address"
        />
        {networkStatus && (
          <SaveButton isDirty={dirty} isLoading={updateProfileLoading} onPress={submitForm} />
        )}
      </View>
    </EditPage>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: pageMargin, paddingTop: 25 },
  tag: { marginLeft: 8 },
  verify: { alignSelf: 'flex-end', paddingHorizontal: 0 },
  gap: { height: fieldGap },
});
