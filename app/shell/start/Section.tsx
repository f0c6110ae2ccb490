// Cards with a title, and lines of facts in them.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../platform/text';
import type { Theme } from '../../design/theme/theme';
import { useThemedStyles } from '../../design/theme/useTheme';
import { Fonts } from '../../design/tokens/fonts';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export const Hint = ({ text }: { text: string }) => (
  <Text style={useThemedStyles(createStyles).hint}>{text}</Text>
);

interface FactProps {
  name: string;
  value: string;
  /** Read aloud when it changes. */
  isLive?: boolean;
}

export function Fact({ name, value, isLive }: FactProps) {
  const styles = useThemedStyles(createStyles);
  return (
    <View aria-live={isLive ? 'polite' : undefined} style={styles.fact}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    section: { gap: 12, padding: 16, borderRadius: 16, backgroundColor: background.card },
    title: { fontSize: Fonts.size.large, fontWeight: Fonts.weight.semibold, color: text.primary },
    hint: { fontSize: Fonts.size.small, lineHeight: 20, color: text.secondary },
    fact: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: 16,
      paddingTop: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: background.separator,
    },
    name: { fontSize: Fonts.size.normal, color: text.secondary },
    value: { flexShrink: 1, fontSize: Fonts.size.normal, color: text.primary },
  });
