import { createElement, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/platform/ui/text';

interface Props {
  runs: ReactNode[];
  style?: StyleProp<TextStyle>;
}

/** Several texts and links that wrap together as one, a space between each two. */
export const RunningText = ({ runs, style }: Props) =>
  createElement(Text, { style }, ...runs.flatMap(run => [' ', run]).slice(1));
