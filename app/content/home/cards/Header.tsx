// The colored strip at the top of a card: an event's label, or only a thin line.
import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

export interface HeaderProps {
  label?: string;
  bgColor?: string;
}

export function Header({ label, bgColor }: HeaderProps) {
  const fill = { backgroundColor: roleOr(useTheme().themeColors.primary.background, bgColor) };
  if (!label) return <View style={[styles.line, fill]} />;
  return (
    <View style={[styles.strip, fill]}>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, left: 0, right: 0, height: 6, opacity: 0.9, zIndex: 1 },
  strip: { minHeight: 24, paddingVertical: 2, alignItems: 'center', justifyContent: 'center' },
  label: {
    color: Colors.WHITE,
    fontSize: Fonts.size.smallest,
    fontWeight: Fonts.weight.semibold,
    letterSpacing: 0.5,
  },
});
