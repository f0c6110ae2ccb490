// The form for a mobile number and its country.
import { View } from 'react-native';
import { IconLabel } from '@/app/design/basics/IconLabel';
import { DropdownField } from '@/app/design/forms/DropdownField';
import { FormInput } from '@/app/design/forms/FormInput';
import { InputRow } from '@/app/design/forms/InputRow';
import { KeyboardType } from '@/app/design/forms/keyboard';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { CountrySheet } from '@/app/profile/forms/CountrySheet';
import type { Countries } from '@/app/profile/forms/countries';
import { type FormRecord, getShownError } from '@/app/profile/forms/useFormRecord';
import { ProfileDetailsLabels } from '@/app/profile/names';
import { SignInStep } from './SignInStep';

interface Props {
  form: FormRecord<'country' | 'mobile_number'>;
  color: string;
  countries: Countries;
  /** Why the identity service refused the number. */
  userError?: string | null;
  saveFormInProgress?: boolean;
  showPicker: boolean;
  openCountryModal(): void;
  closeCountryModal(): void;
  openInfoModal(): void;
  openHelpModal(): void;
}

export function MobileNumberView(props: Props) {
  const { form, color, countries, userError, saveFormInProgress, showPicker } = props;
  const country = countries[form.values.country];
  return (
    <View style={flexStyles.flex1}>
      <SignInStep
        color={color}
        footer={
          <>
            <IconLabel icon="ui-info" label="Why we use mobile number" onPress={props.openInfoModal} />
            <IconLabel icon="ui-help" label="Need help?" onPress={props.openHelpModal} />
          </>
        }
        form={form}
        icon="Mobile"
        isSubmitting={saveFormInProgress}
        legacyImage="mobileNumber"
        submitLabel="SEND CODE"
        subtitle="We will send you a security code to verify."
        title="Enter your mobile number"
      >
        <InputRow
          error={getShownError(form, 'mobile_number') ?? userError ?? undefined}
          header={ProfileDetailsLabels.MOBILE_NUMBER}
          horizontal
          onChangeText={(_, text) => form.setFieldValue('mobile_number', text)}
          onTouched={() => form.setFieldTouched('mobile_number')}
          showHeader
          showPlaceholder
        >
          <DropdownField
            accessibilityLabel={country ? `Country: ${country.name}` : 'Country'}
            color={color}
            highlight={form.isValid}
            icon="ui-smartphone"
            label={country?.alpha2}
            openPicker={props.openCountryModal}
          />
          <FormInput
            accessibilityLabel="Mobile number"
            autoComplete="tel"
            autoFocus
            color={color}
            keyboardType={KeyboardType.PHONE}
            name="mobile_number"
            onSubmitEditing={form.handleSubmit}
            placeholder="(123) 456-7890"
            valid={form.isValid}
            value={form.values.mobile_number}
          />
        </InputRow>
      </SignInStep>
      <CountrySheet
        color={color}
        countries={countries}
        country={form.values.country}
        isOpen={showPicker}
        onClose={props.closeCountryModal}
        onSelect={chosen => form.setFieldValue('country', chosen)}
      />
    </View>
  );
}
