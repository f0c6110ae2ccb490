/*
 * Shows FormInput in its different states, one titled section per entry of a record. The key of an
 * entry becomes the title, and its value holds only the props in which it differs from the shared
 * ones.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { FormInput, type FormInputProps } from '@/app/design/forms/FormInput';
import { action } from '@/catalogue/engine/action';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const placeholder = '(123) 456-7890';
const areaAndStart = '123 456';
const wholeNumber = '123 456 7890';

/**
 * The values are constants, so typing reaches the action but never changes the value that is
 * passed back in. The error entry sets an empty value together with valid: false.
 */
const entries: Record<string, FormInputProps> = {
  'Input without placeholder': {},
  'Input with placeholder': { placeholder },
  'Input with placeholder and value': { placeholder, value: areaAndStart },
  'Input with textStyle & value': { placeholder, textStyle: { textAlign: 'center' }, value: areaAndStart },
  'Input with valid value': { placeholder, value: wholeNumber, valid: true },
  'Input with error': { error: 'Please fill in mobile number', placeholder, value: '', valid: false },
  'Input disabled': { placeholder, value: wholeNumber, valid: true, disabled: true },
};

/**
 * The entry is spread last, so it could also replace the shared color, name or handler.
 */
export const FormInputs = () => (
  <ScrollView>
    {Object.entries(entries).map(([title, props]) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title}>
          <FormInput
            color={CustomColors.TENANT_GREEN}
            name="mobile_number"
            onChangeText={action('press action button 1')}
            {...props}
          />
        </StorySection>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ entry: { marginBottom: 20 } });
