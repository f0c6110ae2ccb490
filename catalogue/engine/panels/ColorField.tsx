// Color control: a swatch, a hex input and a few presets.
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { isColor } from '@/catalogue/engine/knobs';
import { Field } from './Field';
import { useLook } from './look';

/**
 * The names are read out with the label, since a dot by itself says nothing to a screen reader.
 */
const ready = {
  violet: '#4A1D96',
  blue: '#1173BC',
  green: '#1B7F5C',
  red: '#B3261E',
  'near black': '#1C1C1E',
  'pale yellow': '#FFF2A8',
};

interface Props {
  label: string;
  value: string;
  onChange(color: string): void;
}

export function ColorField({ label, value, onChange }: Props) {
  const look = useLook();
  /** What is being written may not be a color yet. */
  const [draft, setDraft] = useState<string>();
  // Keeps all that is typed but reports only complete colors. While "#123456" is typed, "#12"
  // stays a draft, "#123" is reported, "#1234" and "#12345" are held back, and the whole is
  // reported again. The swatch shows the last reported value meanwhile. Leaving the field drops
  // the draft, so an unfinished text gives way to that value.
  const write = (text: string) => {
    setDraft(text);
    if (isColor(text)) onChange(text);
  };
  return (
    <View style={styles.field}>
      <View style={styles.line}>
        <View style={[styles.swatch, { backgroundColor: value, borderColor: look.edge }]} />
        <Field label={label} value={draft ?? value} onChange={write} onBlur={() => setDraft(undefined)} />
      </View>
      <View style={styles.line}>
        {Object.entries(ready).map(([name, color]) => (
          <Pressable
            key={name}
            role="button"
            aria-label={`${label}: ${name}`}
            onPress={() => {
              // The draft has precedence over `value` in the field, so without this the typed text
              // would go on hiding the preset just chosen.
              setDraft(undefined);
              onChange(color);
            }}
            style={styles.ready}
          >
            <View style={[styles.dot, { backgroundColor: color, borderColor: look.edge }]} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center' },
  swatch: { width: 44, height: 44, marginRight: 8, borderWidth: 1, borderRadius: 9 },
  ready: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 26, height: 26, borderWidth: 1, borderRadius: 13 },
});
