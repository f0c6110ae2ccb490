import { useEffect, useRef, useState } from 'react';
import {
  type PhoneInputHandle,
  PhoneNumberInput,
  type PhoneNumberInputProps,
} from '@/hmt/kit/inputs/phone/PhoneNumberInput';
import { getErrorProps, useField, useFormStore } from '@/lib/forms/hooks';

type Bound = 'initialValue' | 'onChange' | 'onBlur' | 'hasError' | 'subtext' | 'ref';

export interface FormPhoneInputProps extends Omit<PhoneNumberInputProps, Bound> {
  /** The field's name in the form. */
  name: string;
  /** Whether the form's first number is valid in any case, such as a stored one without an area code. */
  allowsInitialValue?: boolean;
  errorMessage?: string;
}

/** Checks the number itself, whatever the form's schema says. */
export function FormPhoneInput({
  name,
  allowsInitialValue = false,
  errorMessage = 'Invalid phone number',
  testID = 'phoneFormInput',
  ...input
}: FormPhoneInputProps) {
  const form = useFormStore();
  const field = useField<string | null>(name);
  const phone = useRef<PhoneInputHandle>(null);
  // An error stays hidden while the user corrects the number.
  const [isCorrecting, setIsCorrecting] = useState(false);
  const error = getErrorProps({ ...field, touched: field.touched && !isCorrecting });

  const { initialValue } = field;
  useEffect(
    () =>
      form.addCheck(name, () => {
        const isAllowed = allowsInitialValue && initialValue && form.library.getValues(name) === initialValue;
        return isAllowed || phone.current?.isValid() ? undefined : errorMessage;
      }),
    [form, name, allowsInitialValue, initialValue, errorMessage],
  );

  return (
    <PhoneNumberInput
      {...input}
      {...error}
      key={initialValue}
      initialValue={field.value}
      onBlur={() => {
        setIsCorrecting(false);
        void field.setTouched();
      }}
      onChange={(number, isTyped) => {
        if (error.hasError && isTyped) setIsCorrecting(true);
        void field.setValue(number);
      }}
      ref={phone}
      // Keeps the error's line free: rows that move when the field is left would lose the press that left it.
      subtext={error.subtext ?? ' '}
      testID={testID}
    />
  );
}
