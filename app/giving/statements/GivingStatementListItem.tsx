// A giving statement's row: its name, its period and who it is for.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { RowChevron } from '@/app/design/lists/RowChevron';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { GivingRow } from '@/app/giving/GivingRow';
import { GivingUnitType } from '@/app/giving/graphql/enums';
import type { GivingStatement } from '@/app/giving/graphql/givingDocuments';
import { StatusDot } from '@/app/lists/rows/StatusDot';
import { Text } from '@/platform/ui/text';
import { formatPeriod } from './formatPeriod';

interface Props {
  givingStatement: GivingStatement;
  onPress(givingStatement: GivingStatement): void;
  appPrimaryColor: string;
  /** The user has just opened it, and the server's answer doesn't say so yet. */
  isStatementLocallyRead: boolean;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

const recipients: Partial<Record<GivingStatement['givingStatementRun']['givingUnitType'], string>> = {
  [GivingUnitType.CommunityMember]: 'Individual',
  [GivingUnitType.Household]: 'Household',
};

export function GivingStatementListItem({
  givingStatement,
  onPress,
  appPrimaryColor,
  isStatementLocallyRead,
}: Props) {
  const styles = useThemedStyles(createStyles);
  const { name, periodFrom, periodTo, givingUnitType } = givingStatement.givingStatementRun;
  const limitLines = useLineLimit();
  const isUnread = !isStatementLocallyRead && !givingStatement.firstDownloadedOn;
  const period = formatPeriod(periodFrom, periodTo);
  const recipient = recipients[givingUnitType] ?? 'Other';
  return (
    <GivingRow
      rowHeight={isRefreshed ? Metrics.listItemRowHeight.sm : undefined}
      cardStyle={styles.row}
      showDot={isUnread}
      accessibilityLabel={[isUnread && 'Unread', name, period, recipient].filter(Boolean).join(', ')}
      onRowPress={() => onPress(givingStatement)}
    >
      <View style={[styles.dotSlot, isUnread && styles.filledSlot]}>
        {isUnread && (
          <StatusDot
            size={isRefreshed ? 12 : 6}
            color={isRefreshed ? Colors.BLUE_DARK_500 : appPrimaryColor}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text
          maxFontSizeMultiplier={1.5}
          numberOfLines={limitLines(1)}
          style={[styles.name, isUnread && styles.unreadName]}
        >
          {name}
        </Text>
        <View style={styles.line}>
          {!!period && (
            <>
              <Text
                maxFontSizeMultiplier={1.5}
                numberOfLines={1}
                style={[styles.quiet, isUnread && styles.unreadQuiet]}
              >
                {period}
              </Text>
              <StatusDot size={4} color={Colors.GREY_LIGHT_100} />
            </>
          )}
          <Text
            maxFontSizeMultiplier={1.5}
            numberOfLines={1}
            style={[styles.quiet, isUnread && styles.unreadQuiet]}
          >
            {recipient}
          </Text>
        </View>
      </View>
      <RowChevron
        color={isRefreshed && isUnread ? Colors.BLUE_GREY_DARK_100 : undefined}
        containerStyle={styles.chevron}
      />
    </GivingRow>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    row: { alignItems: 'center', paddingVertical: 14 },
    // In the release the slot stays, so that the names stay aligned.
    dotSlot: isRefreshed
      ? { alignSelf: 'center', marginStart: 20 }
      : { alignSelf: 'center', width: 20, alignItems: 'center' },
    filledSlot: isRefreshed ? { marginEnd: 12 } : {},
    texts: { flex: 1, alignSelf: 'center', gap: 4, marginEnd: 10 },
    name: {
      fontSize: Fonts.size.normal,
      color: text.primary,
      ...(isRefreshed && getFontStyleForWeight(Fonts.weight.bold)),
    },
    unreadName: isRefreshed ? { color: Colors.BLUE_GREY_DARK_300 } : getFontStyleForWeight(Fonts.weight.bold),
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    quiet: {
      flexShrink: 1,
      fontSize: Fonts.size.smaller,
      color: text.tertiary,
    },
    // The refreshed design marks an unread row by a light background, also in dark mode.
    unreadQuiet: isRefreshed ? { color: Colors.GREY_DARK_100 } : {},
    chevron: { marginEnd: isRefreshed ? 20 : 10 },
  });
