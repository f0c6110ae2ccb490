import { onFormValueChange, useField } from '@/lib/forms/hooks';
import { DateField, type DateFieldProps, type DateValue } from './DateField';

interface Props extends Omit<DateFieldProps, 'value' | 'onChange' | 'hasError' | 'subtext'> {
  /** The field's name in the form. */
  name: string;
  /** For a field whose error is shown elsewhere. */
  suppressErrors?: boolean;
}

/** Says what is wrong from the start, and marks it as an error once the field is touched. */
export function FormDateField({ name, suppressErrors = false, ...input }: Props) {
  const field = useField<DateValue>(name);
  const error = suppressErrors ? undefined : field.error;
  return (
    <DateField
      {...input}
      hasError={Boolean(error) && field.touched}
      onChange={value => void onFormValueChange(field, value)}
      subtext={error}
      value={field.value}
    />
  );
}
