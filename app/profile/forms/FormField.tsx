// A labelled text field of a form, with its clear button and its error.
import { memo, type ReactNode } from 'react';
import { FormInput, type FormInputProps } from '@/app/design/forms/FormInput';
import { InputRow } from '@/app/design/forms/InputRow';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { type FormRecord, getShownError } from './useFormRecord';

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

interface Props<Name extends string> extends InputProps {
  form: FormRecord<Name>;
  name: NoInfer<Name>;
  /** The placeholder, which moves above the field while it is focused or filled. */
  label: string;
  /** Beside the label. */
  tag?: ReactNode;
  showDot?: boolean;
}

export function FormField<Name extends string>({ form, name, onSubmitEditing, ...field }: Props<Name>) {
  const value = form.values[name];
  return (
    <Field
      {...field}
      error={getShownError(form, name)}
      name={name}
      onChangeText={useStableCallback((_: string, text: string) => form.setFieldValue(name, text))}
      onSubmitEditing={useStableCallback(onSubmitEditing ?? ignore)}
      onTouched={useStableCallback(() => form.setFieldTouched(name))}
      valid={!!value && !form.errors[name]}
      value={value}
    />
  );
}

const ignore = () => {};

interface FieldProps extends Omit<Props<string>, 'form'> {
  value: string;
  valid: boolean;
  error: string | undefined;
  onChangeText(name: string, text: string): void;
  onTouched(): void;
}

/** The form's record is new after every keystroke. This part re-renders only for a change of its own field. */
const Field = memo(function Field(props: FieldProps) {
  const { name, label, tag, showDot, disabled, error, onChangeText, onTouched, ...input } = props;
  return (
    <InputRow
      disabled={disabled}
      error={error}
      header={label}
      inputClearable
      name={name}
      onChangeText={onChangeText}
      onTouched={onTouched}
      showDot={showDot}
      tag={tag}
      toggleHeaderOnInputValue
    >
      <FormInput {...input} name={name} placeholder={label} />
    </InputRow>
  );
});
