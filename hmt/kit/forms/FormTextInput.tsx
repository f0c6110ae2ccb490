import { useEffect } from 'react';
import {
  TextField,
  type TextFieldOptions,
  type TextFieldProps,
  type TextFieldTyping,
} from '@/hmt/kit/inputs/TextField';
import { getErrorProps, useFormStore, useTextField } from '@/lib/forms/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

export type FormTextInputProps = Omit<TextFieldOptions, 'value' | 'source'> &
  TextFieldTyping & {
    /** The field's name in the form. */
    name: string;
    /** Changes the trimmed text when the input loses the focus, and before a submit. */
    formatter?: (text: string) => string;
  };

export function FormTextInput({ name, formatter, ...input }: FormTextInputProps) {
  const field = useTextField<string | number | null>(name);
  const form = useFormStore();

  const format = useStableCallback(async () => {
    const value = form.library.getValues(name);
    if (typeof value !== 'string') return;
    const trimmed = value.trim();
    const text = formatter && trimmed ? formatter(trimmed) : trimmed;
    if (text !== value) await field.setValue(text);
  });
  // On phones, a press on "Save" leaves the focus in the input.
  useEffect(() => form.addLateInput(format), [form, format]);

  const bound = {
    ...getErrorProps(field),
    async onBlur() {
      await field.setTouched();
      await format();
    },
    onChangeText: field.setValue,
    source: field.source,
    ...input,
  };
  return <TextField {...(bound as TextFieldProps)} />;
}
