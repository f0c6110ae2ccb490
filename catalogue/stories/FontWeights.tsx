/*
 * Draws the same line of text in a list of font weights, twice over, so that two ways of asking
 * for a weight can be compared on the running platform. The first block passes the bare
 * fontWeight, the second takes its style from getFontStyleForWeight. Both go through one
 * component, which gets the way of styling as a function.
 */
import { ScrollView, StyleSheet, type TextStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts, type FontWeight } from '@/app/design/tokens/fonts';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';

const { black, heavy, bold, semibold, medium, regular, light, extraLight, thin } = Fonts.weight;

/**
 * The label is also the React key, so it must stay unique; 'BOLD' and '700 BOLD' count as
 * different.
 */
const weights: [label: string, weight: FontWeight][] = [
  ['900 BLACK', black],
  ['800 HEAVY', heavy],
  ['700 BOLD', bold],
  ['600 SEMIBOLD', semibold],
  ['500 MEDIUM', medium],
  ['400 REGULAR', regular],
  ['300 LIGHT', light],
  ['200 EXTRALIGHT', extraLight],
  ['100 THIN', thin],
  ['NORMAL', 'normal'],
  ['BOLD', 'bold'],
];

interface Props {
  title: string;
  styleOf: (weight: FontWeight) => TextStyle;
}

/**
 * The color comes first in the style array, so a color returned by styleOf would win over it.
 */
function Weights({ title, styleOf }: Props) {
  const { primary: color } = useTheme().themeColors.text;
  return (
    <>
      <Text style={[styles.heading, { color }]}>{title}</Text>
      {weights.map(([label, weight]) => (
        <Text key={label} style={[{ color }, styleOf(weight)]}>
          FONT WEIGHT {label}
        </Text>
      ))}
    </>
  );
}

export function FontWeights() {
  const { primary: color } = useTheme().themeColors.text;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={[styles.heading, { color }]}>Platform: {DeviceUtil.os}</Text>
      <Weights title="No Helper" styleOf={fontWeight => ({ fontWeight })} />
      <Weights title="Helper" styleOf={weight => getFontStyleForWeight(weight)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, gap: 4 },
  heading: { fontSize: 20, marginTop: 12 },
});
