// The three pages of the profile editor.
import { BirthDateView } from '@/app/profile/edit/BirthDateView';
import { getBirthDateChoice } from '@/app/profile/edit/birthDate';
import { MailingAddressForm, type MailingAddressFormProps } from '@/app/profile/edit/MailingAddressForm';
import { mailingAddressSchema } from '@/app/profile/edit/mailingAddressSchema';
import { ProfileEditView, type ProfileEditViewProps } from '@/app/profile/edit/ProfileEditView';
import { basicInfoSchema } from '@/app/profile/forms/rules';
import { TextForm } from '@/app/profile/forms/TextForm';
import { getProfilePictureTabNavigation } from '@/app/profile/profile';
import type { MailingAddress } from '@/app/services/identity/types';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { dialCodeCountriesFixture } from '@/catalogue/fixtures/dialCodeCountries';
import { emptyProfileDetails, mailingAddress, profileDetails } from '@/catalogue/fixtures/profileDetails';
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
  showCountryPicker: false,
  openCountryPicker: action('Open country picker'),
  closeCountryPicker: action('Close country picker'),
};

const emptyAddress = { line1: '', line2: '', city: '', state: '', postcode: '', country: 'USA' };

interface AddressStoryProps extends MailingAddressFormProps {
  address: MailingAddress;
}

const ProfileStory = (props: Partial<ProfileEditViewProps>) => (
  <TextForm
    initialValues={{ firstName, lastName, emailAddress }}
    isSubmitting={false}
    onSubmit={action('Save profile')}
    schema={basicInfoSchema}
  >
    <ProfileEditView {...profileEditFixture} {...props} />
  </TextForm>
);

const AddressStory = ({ address = mailingAddress, ...props }: Partial<AddressStoryProps>) => (
  <TextForm
    initialValues={address}
    isSubmitting={false}
    onSubmit={action('Save')}
    schema={mailingAddressSchema}
  >
    <MailingAddressForm {...mailingAddressFormFixture} {...props} />
  </TextForm>
);

const stories: StoryFunction = storiesOf => {
  const main = storiesOf('Screens|Profile edit').add('Default', () => (
    <ProfileStory profileDetails={emptyProfileDetails} />
  ));
  const address = storiesOf('Screens|Profile mailing address').add('Default', () => (
    <AddressStory address={emptyAddress} />
  ));
  for (const [name, state] of Object.entries(filledStates)) {
    main.add(name, () => <ProfileStory {...state} />);
    address.add(name, () => <AddressStory {...state} />);
  }
  storiesOf('Look|Birth date').add('Default', () => (
    <BirthDateView {...getBirthDateChoice(birthDate)} onChange={action('Pick date')} />
  ));
};

export default stories;
