import { createElement, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/platform/ui/text';

interface Props {
  runs: ReactNode[];
  style?: StyleProp<TextStyle>;
}

/** Inline texts and links that wrap as one paragraph, separated by spaces. */
export const RunningText = ({ runs, style }: Props) =>
  createElement(Text, { style }, ...runs.flatMap(run => [' ', run]).slice(1));
