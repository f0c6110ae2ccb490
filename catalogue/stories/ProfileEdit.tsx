// The three pages of the profile editor.
import { BirthDateView } from '@/app/profile/edit/BirthDateView';
import { getBirthDateChoice } from '@/app/profile/edit/birthDate';
import { MailingAddressForm, type MailingAddressFormProps } from '@/app/profile/edit/MailingAddressForm';
import { ProfileEditView, type ProfileEditViewProps } from '@/app/profile/edit/ProfileEditView';
import { getProfilePictureTabNavigation } from '@/app/profile/profile';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { dialCodeCountriesFixture } from '@/catalogue/fixtures/dialCodeCountries';
import { formStateFixture } from '@/catalogue/fixtures/formState';
import {
  emptyAddress,
  emptyProfileDetails,
  mailingAddress,
  profileDetails,
} from '@/catalogue/fixtures/profileDetails';
import { CustomColors } from '@/catalogue/support/CustomColors';

const shared = {
  appPrimaryColor: CustomColors.TENANT_GREEN,
  countries: dialCodeCountriesFixture,
  networkStatus: true,
  updateProfileLoading: false,
};

const filledStates = {
  Filled: {},
  'Filled offline': { networkStatus: false },
  'Filled saving': { updateProfileLoading: true },
};

const { firstName, lastName, emailAddress, images, birthDate } = profileDetails;

const profileEditFixture: ProfileEditViewProps = {
  ...shared,
  form: {
    ...formStateFixture,
    isValid: true,
    values: { firstName, lastName, emailAddress },
    handleSubmit: action('Save profile'),
  },
  profileDetails,
  avatar: images.avatar.url,
  wallpaper: images.wallpaper.url,
  isResendEmailLoading: false,
  tabNavigationState: getProfilePictureTabNavigation({}),
  onChangeAvatarEditTab: action('Avatar Edit Tab Index changed'),
  onEditBirthDate: action('Edit birthdate'),
  onEditMailingAddress: action('Edit mailing address'),
  onEditMobileNumber: action('Edit mobile number'),
  onVerifyEmail: action('Verify email'),
  uploadAvatar: action('Upload avatar'),
  uploadWallpaper: action('Upload wallpaper'),
};

const mailingAddressFormFixture: MailingAddressFormProps = {
  ...shared,
  form: { ...formStateFixture, isValid: true, values: mailingAddress, handleSubmit: action('Save') },
  mailingAddress,
  showCountryPicker: false,
  openCountryPicker: action('Open country picker'),
  closeCountryPicker: action('Close country picker'),
};

const emptyAddressForm = {
  ...mailingAddressFormFixture.form,
  values: { line1: '', line2: '', city: '', state: '', postcode: '', country: 'USA' },
};

const stories: StoryFunction = storiesOf => {
  const main = storiesOf('Screens|Profile edit').add('Default', () => (
    <ProfileEditView {...profileEditFixture} profileDetails={emptyProfileDetails} />
  ));
  const address = storiesOf('Screens|Profile mailing address').add('Default', () => (
    <MailingAddressForm
      {...mailingAddressFormFixture}
      form={emptyAddressForm}
      mailingAddress={emptyAddress}
    />
  ));
  for (const [name, state] of Object.entries(filledStates)) {
    main.add(name, () => <ProfileEditView {...profileEditFixture} {...state} />);
    address.add(name, () => <MailingAddressForm {...mailingAddressFormFixture} {...state} />);
  }
  storiesOf('Look|Birth date').add('Default', () => (
    <BirthDateView {...getBirthDateChoice(birthDate)} onChange={action('Pick date')} />
  ));
};

export default stories;
