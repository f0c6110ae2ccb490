import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getChroma, getTextColorOn, readColor } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text, TextInput } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { ColorSliderRow } from './ColorSliderRow';
import { type Channels, readChannels, withChannel } from './channels';

export interface ColorPickerProps {
  initialColor: string;
  onCancel(): void;
  onPickedColor(color: string): void;
}

const rows: { name: string; channel: keyof Channels; max: number }[] = [
  { name: 'Red', channel: 'red', max: 255 },
  { name: 'Green', channel: 'green', max: 255 },
  { name: 'Blue', channel: 'blue', max: 255 },
  { name: 'Hue', channel: 'hue', max: 360 },
  { name: 'Saturation %', channel: 'saturation', max: 100 },
  { name: 'Lightness %', channel: 'lightness', max: 100 },
];

export function ColorPicker({ initialColor, onCancel, onPickedColor }: ColorPickerProps) {
  const styles = useThemedStyles(createStyles);
  const [color, setColor] = useState(() => readColor(initialColor) ?? Colors.BLUE);
  const [hexText, setHexText] = useState(color);

  const change = (next: string) => {
    setColor(next);
    setHexText(next);
  };
  const typeHex = (typed: string) => {
    setHexText(typed);
    if (/^#[0-9a-f]{6}$/i.test(typed)) setColor(typed);
  };

  const ink = { color: getTextColorOn(color) };
  const isDark = ink.color === Colors.WHITE;
  const channels = readChannels(color);
  return (
    <View style={styles.panel}>
      <View style={[styles.top, { backgroundColor: color }]}>
        <TouchableOpacity
          accessibilityLabel="Cancel"
          accessibilityRole="button"
          onPress={onCancel}
          style={styles.button}
        >
          <Icon name="cross" size={16} style={ink} />
        </TouchableOpacity>
        <View style={styles.facts}>
          <TextInput
            accessibilityLabel="Hex color"
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            value={hexText}
            onChangeText={typeHex}
            style={[styles.hex, ink, { borderColor: isDark ? Colors.WHITE_ALPHA_30 : Colors.BLACK_ALPHA_30 }]}
          />
          <Text style={[styles.chroma, ink]}>{`Chroma: ${getChroma(color).toFixed(2)}`}</Text>
        </View>
        <TouchableOpacity
          accessibilityLabel="Use this color"
          accessibilityRole="button"
          onPress={() => onPickedColor(color)}
          style={styles.button}
        >
          <Icon name="check-2" size={16} style={ink} />
        </TouchableOpacity>
      </View>
      {rows.map(({ name, channel, max }) => (
        <ColorSliderRow
          key={name}
          name={name}
          min={0}
          max={max}
          step={1}
          value={channels[channel]}
          onValueChange={value => change(withChannel(color, channel, value))}
          style={channel === 'lightness' && styles.lastRow}
        />
      ))}
    </View>
  );
}

const createStyles = ({ themeColors: { background } }: Theme) =>
  StyleSheet.create({
    panel: { alignSelf: 'stretch', borderRadius: 12, overflow: 'hidden', backgroundColor: background.card },
    top: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 120 },
    button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
    facts: { alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 16 },
    hex: {
      width: 96,
      height: 48,
      borderWidth: 1,
      borderRadius: 8,
      fontSize: Fonts.size.normal,
      textAlign: 'center',
    },
    chroma: { fontSize: Fonts.size.small },
    lastRow: { paddingBottom: 20 },
  });
