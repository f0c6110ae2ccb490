// A labelled text field of a form, with its clear button and its error.
import type { ReactNode } from 'react';
import { FormInput, type FormInputProps } from '@/app/design/forms/FormInput';
import { InputRow } from '@/app/design/forms/InputRow';
import type { MailingAddress } from '@/app/services/identity/types';
import { getShownError, useTextField } from '@/lib/forms/hooks';
import type { BasicInfoField } from './rules';

type InputProps = Pick<
  FormInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'color'
  | 'disabled'
  | 'keyboardType'
  | 'onSubmitEditing'
  | 'returnKeyType'
  | 'setRef'
>;

interface Props extends InputProps {
  /** The field's name in the form. */
  name: BasicInfoField | keyof MailingAddress;
  /** The placeholder, which moves above the field while it is focused or filled. */
  label: string;
  /** Beside the label. */
  tag?: ReactNode;
  showDot?: boolean;
}

export function FormField({ name, label, tag, showDot, disabled, ...input }: Props) {
  const field = useTextField(name);
  return (
    <InputRow
      disabled={disabled}
      error={getShownError(field)}
      header={label}
      inputClearable
      name={name}
      onChangeText={(_, text) => void field.setValue(text)}
      onTouched={() => void field.setTouched()}
      showDot={showDot}
      tag={tag}
      toggleHeaderOnInputValue
    >
      <FormInput
        {...input}
        name={name}
        placeholder={label}
        source={field.source}
        valid={!field.isEmpty && !field.error}
      />
    </InputRow>
  );
}
