import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { CountBadge } from '@/app/design/basics/CountBadge';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { RowChevron } from '@/app/design/lists/RowChevron';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { GivingRow } from '@/app/giving/GivingRow';
import { Text } from '@/platform/ui/text';

interface Props {
  onPress(): void;
  /** The number of unread statements. */
  badgeCount: number;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

/** The row that leads to the giving statements. */
export function GivingStatementsCard({ onPress, badgeCount }: Props) {
  const styles = useThemedStyles(createStyles);
  const limitLines = useLineLimit();
  return (
    <GivingRow
      rowHeight={isRefreshed ? 62 : undefined}
      cardStyle={styles.row}
      accessibilityLabel={badgeCount > 0 ? `Giving Statements, ${badgeCount} unread` : 'Giving Statements'}
      onRowPress={onPress}
    >
      <Text numberOfLines={limitLines(1)} style={styles.label}>
        Giving Statements
      </Text>
      {badgeCount > 0 && (
        <CountBadge count={badgeCount} size={20} fontSize={Fonts.size.smallest} containerStyle={styles.end} />
      )}
      <RowChevron containerStyle={[styles.end, styles.chevron]} />
    </GivingRow>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    row: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12 },
    label: {
      ...getFontStyleForWeight(isRefreshed ? Fonts.weight.bold : Fonts.weight.medium),
      flex: 1,
      alignSelf: 'center',
      marginHorizontal: isRefreshed ? 16 : 0,
      fontSize: isRefreshed ? Fonts.size.normal : Fonts.size.standard,
      color: text.primary,
    },
    end: { alignSelf: 'center' },
    chevron: { marginHorizontal: isRefreshed ? 16 : 0 },
  });
