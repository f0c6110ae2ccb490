// Native implementation of the focus trap: a no-op, since `aria-modal` already does it.
import { useRef } from 'react';
import type { View } from 'react-native';
import type { UseKeptFocus } from './types';

export const useKeptFocus: UseKeptFocus = () => useRef<View>(null);
