/*
 * A controlled text input in the panel's look: it shows the `value` it gets and reports edits
 * through `onChange`, so its owner must pass the new text back.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useLook } from './look';

interface Props extends Pick<TextInputProps, 'inputMode' | 'onBlur'> {
  label: string;
  value: string;
  onChange(text: string): void;
}

/**
 * `props` holds the value, input mode and blur handler, which go to the input unchanged.
 */
export function Field({ label, onChange, ...props }: Props) {
  const look = useLook();
  return (
    <TextInput
      aria-label={label}
      autoCapitalize="none"
      autoCorrect={false}
      onChangeText={onChange}
      style={[styles.field, { borderColor: look.edge, backgroundColor: look.field, color: look.text }]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flexGrow: 1,
    minWidth: 0,
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 9,
    fontSize: 15,
  },
});
