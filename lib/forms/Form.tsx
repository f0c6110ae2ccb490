import { createContext, type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { type FormOptions, FormStore } from './FormStore';

export const FormContext = createContext<FormStore | null>(null);

interface Props<Values extends object> extends FormOptions<Values> {
  ref?: Ref<FormStore<Values>>;
  children: ReactNode;
}

/**
 * Holds the values of the fields inside it, which bind themselves with `useField`. New initial values are taken while
 * the user hasn't changed anything; the other options are read once. Give it a `key` to start again for another record.
 */
export function Form<Values extends object>({ ref, children, onSubmit, ...options }: Props<Values>) {
  const { initialValues } = options;
  const submit = useStableCallback(onSubmit);
  const [form] = useState(() => new FormStore<Values>({ ...options, onSubmit: submit }));
  useImperativeHandle(ref, () => form, [form]);
  useEffect(() => form.updateInitialValues(initialValues), [form, initialValues]);
  return <FormContext value={form as unknown as FormStore}>{children}</FormContext>;
}
