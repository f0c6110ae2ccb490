import { useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Slider } from '@/platform/ui/slider';
import { Text, TextInput } from '@/platform/ui/text';

interface Props {
  name: string;
  min: number;
  max: number;
  step: number;
  value: number;
  onValueChange(value: number): void;
  style?: StyleProp<ViewStyle>;
}

export const toFixedStripTrailingZeros = (number: number, decimals: number) =>
  String(Number(number.toFixed(decimals)));

/** A color channel as a slider and as a numeric field. */
export function ColorSliderRow({ name, min, max, step, value, onValueChange, style }: Props) {
  const styles = useThemedStyles(createStyles);
  const { primary } = useTheme().themeColors;
  const [shownValue, setShownValue] = useState(value);
  const [slidValue, setSlidValue] = useState(value);
  const [text, setText] = useState(() => toFixedStripTrailingZeros(value, 2));
  const [isTyping, setIsTyping] = useState(false);

  if (shownValue !== value) {
    setShownValue(value);
    setSlidValue(value);
    // The color rounds what is typed: "5" would become "4.92" before the next digit.
    if (!isTyping) setText(toFixedStripTrailingZeros(value, 2));
  }

  const change = (wanted: number) => {
    const next = Math.min(max, Math.max(min, wanted));
    setSlidValue(next);
    onValueChange(next);
    return next;
  };

  return (
    <View style={[styles.row, style]}>
      <View style={styles.channel}>
        <View style={styles.labels}>
          <Text style={styles.label}>{min}</Text>
          <Text style={styles.label}>{name}</Text>
          <Text style={styles.label}>{max}</Text>
        </View>
        <Slider
          accessibilityLabel={name}
          value={slidValue - min}
          maximumValue={max - min}
          keyStep={step}
          minimumTrackTintColor={primary.default}
          thumbTintColor={primary.default}
          onSlidingStart={Keyboard.dismiss}
          onValueChange={slid => {
            const next = change(min + Math.round(slid / step) * step);
            setText(toFixedStripTrailingZeros(next, 2));
          }}
        />
      </View>
      <TextInput
        accessibilityLabel={`${name} value`}
        keyboardType="numeric"
        value={text}
        onFocus={() => setIsTyping(true)}
        onBlur={() => setIsTyping(false)}
        onChangeText={typed => {
          setText(typed);
          const number = Number.parseInt(typed, 10);
          if (!Number.isNaN(number)) change(number);
        }}
        style={styles.field}
      />
    </View>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 8 },
    channel: { flex: 1 },
    labels: { flexDirection: 'row', justifyContent: 'space-between' },
    label: { fontSize: Fonts.size.smallest, color: text.primary },
    field: {
      width: 72,
      height: 48,
      borderWidth: 1,
      borderColor: Colors.GREY_LIGHT_200,
      borderRadius: 8,
      fontSize: Fonts.size.normal,
      textAlign: 'center',
      color: Colors.GREY_DARK_300,
      backgroundColor: Colors.WHITE,
    },
  });
