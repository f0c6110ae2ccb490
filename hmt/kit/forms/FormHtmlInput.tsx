import { useRef } from 'react';
import type { View } from 'react-native';
import { Box } from '@/hmt/kit/primitives/Box';
import { useScrollViewContext } from './FormScrollView';
import { HtmlInputField, type HtmlInputFieldProps } from './HtmlInputField';
import { getErrorProps, onFormValueChange, useField } from './hooks';

interface Props extends HtmlInputFieldProps {
  /** Of the field in the form. */
  name: string;
}

export function FormHtmlInput({ name, onFocus, ...input }: Props) {
  const field = useField<string>(name);
  const { scrollIntoView } = useScrollViewContext();
  const frame = useRef<View>(null);
  return (
    <Box collapsable={false} ref={frame}>
      <HtmlInputField
        {...getErrorProps(field)}
        initialValue={field.initialValue}
        onChange={html => void onFormValueChange(field, html)}
        {...input}
        key={field.initialValue}
        onFocus={() => {
          scrollIntoView(frame.current);
          onFocus?.();
        }}
      />
    </Box>
  );
}
