// A labelled text field of a form, with its clear button and its error.
import type { ReactNode } from 'react';
import { FormInput, type FormInputProps } from '@/app/design/forms/FormInput';
import { InputRow } from '@/app/design/forms/InputRow';
import { type FormRecord, getShownError } from './useFormRecord';

type InputProps = Pick<
  FormInputProps,
  'autoCapitalize' | 'color' | 'disabled' | 'keyboardType' | 'onSubmitEditing' | 'returnKeyType' | 'setRef'
>;

interface Props<Name extends string> extends InputProps {
  form: FormRecord<Name>;
  name: NoInfer<Name>;
  /** The placeholder, which moves above the field while it is focused or filled. */
  label: string;
  /** Beside the label. */
  tag?: ReactNode;
  showDot?: boolean;
}

export function FormField<Name extends string>(props: Props<Name>) {
  const { form, name, label, tag, showDot, disabled, ...input } = props;
  const value = form.values[name];
  return (
    <InputRow
      disabled={disabled}
      error={getShownError(form, name)}
      header={label}
      inputClearable
      name={name}
      onChangeText={(_, text) => form.setFieldValue(name, text)}
      onTouched={() => form.setFieldTouched(name)}
      showDot={showDot}
      tag={tag}
      toggleHeaderOnInputValue
    >
      <FormInput
        {...input}
        name={name}
        placeholder={label}
        valid={!!value && !form.errors[name]}
        value={value}
      />
    </InputRow>
  );
}
