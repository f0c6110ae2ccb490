// References to a text field, such as for the field that follows it.
import { createRef, type RefObject, useImperativeHandle, useRef } from 'react';
import type { TextField } from '@/platform/ui/text/types';

const methods = ['focus', 'blur', 'measure', 'measureLayout', 'measureInWindow'] as const;

/** Once the field has unmounted, its methods do nothing. */
export type TextInputHandle = Pick<TextField, (typeof methods)[number]>;
export type TextInputRef = RefObject<TextInputHandle | null>;

export const useTextInputRef = (): TextInputRef => useRef(null);

/** For use outside a component. */
export const createTextInputRef = (): TextInputRef => createRef();

/** The ref for the platform's input, whose methods `ref` gets. */
export function useImperativeTextInputRef(ref?: TextInputRef): RefObject<TextField | null> {
  const input = useRef<TextField>(null);
  useImperativeHandle(ref, () => {
    const pass =
      (name: (typeof methods)[number]) =>
      (...args: unknown[]) =>
        (input.current?.[name] as ((...passed: unknown[]) => void) | undefined)?.(...args);
    return Object.fromEntries(methods.map(name => [name, pass(name)])) as unknown as TextInputHandle;
  }, []);
  return input;
}
