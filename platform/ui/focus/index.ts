// On a phone a dialog keeps the focus by saying that it is one (`aria-modal`).
import { useRef } from 'react';
import type { View } from 'react-native';
import type { UseKeptFocus } from './types';

export const useKeptFocus: UseKeptFocus = () => useRef<View>(null);
