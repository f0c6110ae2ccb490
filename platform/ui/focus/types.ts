import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * For the view that holds all of a dialog. As long as it is there, the keyboard doesn't leave it; then the focus
 * goes back to where it was.
 */
export type UseKeptFocus = () => RefObject<View | null>;
