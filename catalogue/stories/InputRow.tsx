/*
 * Shows InputRow, the frame around a form field, with its header, clear button, error text, dot
 * and full width switched on or off. The fields inside are real inputs whose changes go to
 * actions. Two of them are built once and reused, so that the normal and the full-width section
 * differ in nothing but their width.
 */
import { ScrollView } from 'react-native';
import { FormInput } from '@/app/design/forms/FormInput';
import { InputRow } from '@/app/design/forms/InputRow';
import { SecurityCodeInput } from '@/app/design/forms/SecurityCodeInput';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const { TENANT_GREEN } = CustomColors;

/**
 * An element is only a description, so using it in two sections mounts two separate inputs. Its
 * value is fixed, so typing calls the action but 'Hannah' is passed in again.
 */
const filledField = (
  <FormInput
    color={TENANT_GREEN}
    name="first_name"
    placeholder="FIRST NAME"
    onChangeText={action('action 2')}
    value="Hannah"
    valid
  />
);

/**
 * Has neither color nor placeholder, which leaves the dot and the header as the things to look at.
 */
const plainField = <FormInput name="first_name" onChangeText={action('action 4')} />;

/**
 * The full-width rows pair fullWidth with usePadding={false}; with the section's padding they
 * could not reach the edges. The row with its header turned off still passes the text, so
 * showHeader alone decides. In the error section the message goes to the row, while the red is set
 * on the field itself.
 */
export const InputRows = () => (
  <ScrollView>
    <StorySection title="With header">
      <InputRow header="SECURITY CODE" showHeader>
        <SecurityCodeInput color={TENANT_GREEN} name="code" onChangeNumber={action('action 1')} />
      </InputRow>
    </StorySection>
    <StorySection title="With header turned off">
      <InputRow header="FIRST NAME" showHeader={false}>
        <FormInput
          color={TENANT_GREEN}
          name="first_name"
          placeholder="FIRST NAME"
          onChangeText={action('action 2')}
        />
      </InputRow>
    </StorySection>
    <StorySection title="With clear button">
      <InputRow displayClearButton inputClearable showHeader header="FIRST NAME">
        {filledField}
      </InputRow>
    </StorySection>
    <StorySection title="With clear button and full width" usePadding={false}>
      <InputRow displayClearButton inputClearable showHeader header="FIRST NAME" fullWidth>
        {filledField}
      </InputRow>
    </StorySection>
    <StorySection title="With error message">
      <InputRow error="Please fill in your first name." inputClearable showHeader header="FIRST NAME">
        <FormInput color={Colors.RED} name="first_name" onChangeText={action('action 3')} />
      </InputRow>
    </StorySection>
    <StorySection title="With dot">
      <InputRow inputClearable showHeader showDot header="FIRST NAME">
        {plainField}
      </InputRow>
    </StorySection>
    <StorySection title="With dot and full width" usePadding={false}>
      <InputRow inputClearable showHeader showDot header="FIRST NAME" fullWidth>
        {plainField}
      </InputRow>
    </StorySection>
  </ScrollView>
);
