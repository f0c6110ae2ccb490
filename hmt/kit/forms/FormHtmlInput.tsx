import { useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { Box } from '@/hmt/kit/primitives/Box';
import type { RichTextEditorHandle } from '@/hmt/kit/richText/editor/RichTextEditor';
import { getErrorProps, onFormValueChange, useField, useFormStore } from '@/lib/forms/hooks';
import { useScrollViewContext } from './FormScrollView';
import { HtmlInputField, type HtmlInputFieldProps } from './HtmlInputField';

interface Props extends Omit<HtmlInputFieldProps, 'ref'> {
  /** The field's name in the form. */
  name: string;
}

export function FormHtmlInput({ name, onFocus, ...input }: Props) {
  const field = useField<string>(name);
  const { scrollIntoView } = useScrollViewContext();
  const frame = useRef<ViewInstance>(null);
  const editor = useRef<RichTextEditorHandle>(null);
  const form = useFormStore();
  useEffect(() => form.addLateInput(async () => editor.current?.getContent()), [form]);
  return (
    <Box collapsable={false} ref={frame}>
      <HtmlInputField
        {...getErrorProps(field)}
        initialValue={field.value}
        onChange={html => void onFormValueChange(field, html)}
        {...input}
        key={field.initialValue}
        ref={editor}
        onFocus={() => {
          scrollIntoView(frame.current);
          onFocus?.();
        }}
      />
    </Box>
  );
}
