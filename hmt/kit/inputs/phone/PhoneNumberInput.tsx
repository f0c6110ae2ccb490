import { type Ref, useImperativeHandle } from 'react';
import { TextField, type TextFieldOptions } from '@/hmt/kit/inputs/TextField';
import { keyboard } from '@/platform/keyboard';
import { type PhoneChangeHandler, usePhoneInput } from './usePhoneInput';

export interface PhoneInputHandle {
  /** Whether it holds a number that can exist in its country. An empty one is valid unless it is required. */
  isValid(): boolean;
}

export interface PhoneNumberInputProps
  extends Omit<TextFieldOptions, 'onChange' | 'value' | 'defaultValue' | 'leftContent'> {
  /** Read once. */
  initialValue?: string | null;
  onChange?: PhoneChangeHandler;
  onSubmitEditing?: (text: string) => void;
  ref?: Ref<PhoneInputHandle>;
}

export function PhoneNumberInput({ initialValue, onChange, ref, testID, ...input }: PhoneNumberInputProps) {
  const phone = usePhoneInput({ initialValue, onChange, testID });
  useImperativeHandle(ref, () => ({
    isValid: () => (phone.isEmpty() ? !input.isRequired : phone.isValid()),
  }));
  return (
    <TextField
      autoCorrect={false}
      blurOnSubmit={false}
      keyboardType="phone-pad"
      onSubmitEditing={() => keyboard.dismiss()}
      placeholder="Enter Phone Number"
      returnKeyType="done"
      style={style}
      {...input}
      defaultValue={phone.defaultValue}
      leftContent={phone.countryPicker}
      onChangeText={phone.onChangeText}
      testID={testID}
    />
  );
}

const style = { height: 56, flex: 1 };
