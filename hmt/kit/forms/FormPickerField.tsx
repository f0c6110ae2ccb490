import type { PickerItemId } from '@/hmt/kit/cells/PickerItemRow';
import { PickerField, type PickerFieldProps } from '@/hmt/kit/pickers/PickerField';
import { getErrorProps, onFormValueChange, useField } from '@/lib/forms/hooks';

export type FormPickerFieldProps<Id extends PickerItemId = PickerItemId> = Omit<
  PickerFieldProps<Id>,
  'value' | 'onChange'
> & {
  /** The field's name in the form. */
  name: string;
  /** Called once the form has the new choice. */
  onChange?: (choice: never) => void;
};

export function FormPickerField<Id extends PickerItemId>({
  name,
  onChange,
  onClose,
  ...picker
}: FormPickerFieldProps<Id>) {
  const field = useField<unknown>(name);
  const change = async (choice: unknown) => {
    await onFormValueChange(field, choice);
    onChange?.(choice as never);
  };
  const close = () => {
    // Closed without a choice, it shows that one is missing.
    void field.setTouched();
    onClose?.();
  };
  const bound = {
    ...getErrorProps(field),
    ...picker,
    onChange: change,
    onClose: close,
    value: field.value,
  };
  return <PickerField {...(bound as PickerFieldProps<Id>)} />;
}
