// Keyboard types and the TextInput props that go with them.
import type { TextInputProps } from 'react-native';

export const KeyboardType = {
  DEFAULT: 'default',
  EMAIL: 'email-address',
  NUMERIC: 'numeric',
  NUMBER: 'number-pad',
  PHONE: 'phone-pad',
} as const;

export type KeyboardType = (typeof KeyboardType)[keyof typeof KeyboardType];

export const ReturnKeyType = {
  DONE: 'done',
  GO: 'go',
  NEXT: 'next',
  SEARCH: 'search',
  SEND: 'send',
} as const;

export type ReturnKeyType = (typeof ReturnKeyType)[keyof typeof ReturnKeyType];

export interface KeyboardProps {
  keyboardType?: KeyboardType;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  /** 0 is no limit. */
  maxLength?: number;
}

/** Only Android's default keyboard capitalizes, so there a field that asks for it gets no other. */
export function getExtraProps(
  { keyboardType, autoCapitalize, maxLength }: KeyboardProps,
  platform: 'android' | 'ios',
): KeyboardProps {
  const isSpecial = !!keyboardType && keyboardType !== KeyboardType.DEFAULT;
  const capitalizes = !!autoCapitalize && autoCapitalize !== 'none';
  return {
    ...(maxLength && { maxLength }),
    ...(autoCapitalize && { autoCapitalize }),
    ...((platform !== 'android' || (isSpecial && !capitalizes)) && { keyboardType }),
  };
}
