// The fields of a mailing address, with the country picker, "Reset" and "Save".
import { StyleSheet, View } from 'react-native';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { DropdownField } from '@/app/design/forms/DropdownField';
import { InputRow } from '@/app/design/forms/InputRow';
import { Colors } from '@/app/design/tokens/colors';
import { fieldGap } from '@/app/profile/forms/BasicInfoFields';
import { CountrySheet } from '@/app/profile/forms/CountrySheet';
import { type Countries, getCountryLabel } from '@/app/profile/forms/countries';
import { FormField } from '@/app/profile/forms/FormField';
import type { FormRecord } from '@/app/profile/forms/useFormRecord';
import { mailingAddressLabels } from '@/app/profile/names';
import type { MailingAddress } from '@/app/services/identity/types';
import { EditPage, pageMargin, SaveButton } from './EditPage';

export interface MailingAddressFormProps {
  form: FormRecord<keyof MailingAddress>;
  /** The stored address, to which "Reset" returns. */
  mailingAddress: MailingAddress;
  appPrimaryColor: string;
  countries: Countries;
  networkStatus: boolean | undefined;
  updateProfileLoading: boolean;
  showCountryPicker: boolean;
  openCountryPicker(): void;
  closeCountryPicker(): void;
}

const textFields = [
  ['line1', mailingAddressLabels.LINE_1],
  ['line2', mailingAddressLabels.LINE_2],
  ['city', mailingAddressLabels.CITY],
  ['state', mailingAddressLabels.STATE],
  ['postcode', mailingAddressLabels.POSTCODE],
] as const;

export function MailingAddressForm(props: MailingAddressFormProps) {
  const { form, appPrimaryColor, countries, networkStatus, updateProfileLoading } = props;
  const disabled = !networkStatus || updateProfileLoading;
  const country = getCountryLabel(countries, form.values.country);
  return (
    <>
      <EditPage style={styles.page}>
        {textFields.map(([name, label]) => (
          <FormField
            key={name}
            color={appPrimaryColor}
            disabled={disabled}
            form={form}
            label={label}
            name={name}
            showDot
          />
        ))}
        <InputRow header={mailingAddressLabels.COUNTRY} showHeader>
          <DropdownField
            accessibilityLabel={`Country ${country}`.trim()}
            color={appPrimaryColor}
            disabled={disabled}
            label={country}
            openPicker={props.openCountryPicker}
          />
        </InputRow>
        {networkStatus && (
          <View style={styles.buttons}>
            <View style={styles.half}>
              <ActionButton
                backgroundColor={Colors.GREY_DARK_100}
                disabled={!form.dirty || updateProfileLoading}
                fullWidth
                label="Reset"
                onPress={() => form.resetForm(props.mailingAddress)}
              />
            </View>
            <View style={styles.half}>
              <SaveButton isDirty={form.dirty} isLoading={updateProfileLoading} onPress={form.handleSubmit} />
            </View>
          </View>
        )}
      </EditPage>
      <CountrySheet
        color={appPrimaryColor}
        countries={countries}
        country={form.values.country}
        isOpen={props.showCountryPicker}
        onClose={props.closeCountryPicker}
        onSelect={chosen => form.setFieldValue('country', chosen)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: fieldGap, paddingHorizontal: pageMargin, paddingTop: 25 },
  buttons: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
