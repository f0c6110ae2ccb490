import { ProfilePrompt } from '@/app/profile/prompt/ProfilePrompt';
import { MobileNumberView } from '@/app/profile/signIn/MobileNumberView';
import { RegisterAccountView } from '@/app/profile/signIn/RegisterAccountView';
import { SecurityCodeView } from '@/app/profile/signIn/SecurityCodeView';
import { action } from '@/catalogue/engine/action';
import { boolean } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { dialCodeCountriesFixture } from '@/catalogue/fixtures/dialCodeCountries';
import { formStateFixture } from '@/catalogue/fixtures/formState';
import { CustomColors } from '@/catalogue/support/CustomColors';

const color = CustomColors.TENANT_GREEN;

const stories: StoryFunction = storiesOf => {
  storiesOf('Screens|Sign in')
    .add('Mobile number', () => (
      <MobileNumberView
        closeCountryModal={action('closeCountryModal')}
        color={color}
        countries={dialCodeCountriesFixture}
        form={{
          ...formStateFixture,
          values: { mobile_number: '0123456789', country: 'USA' },
          handleSubmit: action('onSubmit'),
        }}
        openCountryModal={action('openCountryModal')}
        openHelpModal={action('openHelpModal')}
        openInfoModal={action('openInfoModal')}
        showPicker={false}
      />
    ))
    .add('Register', () => (
      <RegisterAccountView
        color={color}
        form={{
          ...formStateFixture,
          values: { firstName: '', lastName: '', emailAddress: '' },
          handleSubmit: action('onSubmit'),
        }}
        formLoading={boolean('formLoading', false)}
        openPrivacyPolicy={action('openPrivacyPolicy')}
        openTermsAndConditions={action('openTermsAndConditions')}
        openWhoIsWendrel={action('openWhoIsWendrel')}
      />
    ))
    .add('Security Code', () => (
      <SecurityCodeView
        color={color}
        form={{ ...formStateFixture, values: { code: '' }, handleSubmit: action('onChangeSecurityCode') }}
        isNetworkAvailable={boolean('isNetworkAvailable', true)}
        isResendDisabled={boolean('isResendDisabled', false)}
        mobileNumber="2025550143"
        navigateBack={action('navigateBack')}
        openHelpModal={action('openHelpModal')}
        resendCode={action('resendCode')}
      />
    ));

  const presses = { onContinue: action('onContinue'), onSkip: action('onSkip') };
  storiesOf('Components|Popup/ProfilePrompt')
    .add('Skip for now', () => <ProfilePrompt {...presses} appPrimaryColor="#000080" />)
    .add("Don't remind me again", () => (
      <ProfilePrompt {...presses} appPrimaryColor="#8080F0" message="Don't remind me again" />
    ));
};

export default stories;
