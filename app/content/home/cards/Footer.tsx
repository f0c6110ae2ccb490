// The last row of a card: its category, the share button and its age.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { ShareButton } from '@/app/design/buttons/ShareButton';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { CategoryLabel } from './CategoryLabel';

export interface FooterProps {
  age?: string | null;
  label?: string;
  sharable?: boolean;
  fullWidth?: boolean;
  showCalendar?: boolean;
  showSeperator?: boolean;
  /** Keeps the label here in the refreshed look, which otherwise shows it in the body. */
  showCtaText?: boolean;
  onPressLabel?: () => void;
  onPressShare?: () => void;
}

export function Footer({
  age,
  label,
  sharable,
  fullWidth,
  showCalendar,
  showSeperator,
  showCtaText = false,
  onPressLabel,
  onPressShare,
}: FooterProps) {
  const styles = useThemedStyles(createStyles);
  const shownLabel = showCtaText || !featureFlags.APP_UI_REFRESH() ? label : undefined;
  if (!shownLabel && !sharable && !age) return null;
  return (
    <View style={styles.footer}>
      {showSeperator && <View style={[styles.separator, fullWidth && styles.insetSeparator]} />}
      <View style={styles.row}>
        {!!shownLabel && (
          <CategoryLabel label={shownLabel} showCalendar={showCalendar} onPress={onPressLabel} />
        )}
        <View style={styles.end}>
          {sharable && <ShareButton onPress={onPressShare} />}
          {!!age && <Text style={styles.age}>{age}</Text>}
        </View>
      </View>
    </View>
  );
}

const createStyles = ({ themeColors: { text, background } }: Theme) =>
  StyleSheet.create({
    footer: { backgroundColor: featureFlags.DARK_MODE() ? undefined : Colors.WHITE },
    separator: {
      height: StyleSheet.hairlineWidth,
      marginBottom: 20,
      backgroundColor: background.separator,
    },
    insetSeparator: { marginHorizontal: 20 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 25, paddingHorizontal: 20, paddingBottom: 20 },
    end: { flexDirection: 'row', alignItems: 'center', gap: 18, marginLeft: 'auto' },
    age: { fontSize: Fonts.size.smallest, color: text.tertiary },
  });
