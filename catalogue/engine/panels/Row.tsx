// A pressable text row, either full width or as wide as its text.
import type { ReactNode } from 'react';
import { Pressable, type PressableProps, StyleSheet, Text } from 'react-native';
import { useLook } from './look';

/**
 * Passes a Pressable's props through, except for children and style, which it sets itself. They
 * are spread after `role="button"`, so a caller can replace the role, as the story tabs do, but
 * not the look. In the style array later entries win: a row that is both framed and chosen keeps
 * its border but takes the accent background.
 */
interface Props extends Omit<PressableProps, 'children' | 'style'> {
  label: ReactNode;
  isChosen?: boolean;
  isFramed?: boolean;
}

export function Row({ label, isChosen = false, isFramed = false, ...props }: Props) {
  const look = useLook();
  return (
    <Pressable
      role="button"
      {...props}
      style={[
        styles.row,
        isFramed && [styles.framed, { borderColor: look.edge, backgroundColor: look.field }],
        isChosen && { backgroundColor: look.accent },
      ]}
    >
      <Text style={[styles.text, { color: isChosen ? look.onAccent : look.text }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    minWidth: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 9,
  },
  framed: { borderWidth: 1, alignItems: 'center' },
  text: { fontSize: 15, lineHeight: 20 },
});
