// Everything about one gift.
import { ScrollView, StyleSheet, View } from 'react-native';
import { NoInternetConnectionBanner } from '@/app/design/alerts/NoInternetConnectionBanner';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { GivingTransaction } from '@/app/giving/graphql/givingDocuments';
import { Text } from '@/platform/ui/text';
import { type DetailRow, describeAmount, describeTime, getDetailRows } from './describeGift';

interface Props {
  transaction: GivingTransaction;
  olsonTimezone: string;
  hasInternetConnection: boolean;
}

export function Details({ transaction, olsonTimezone, hasInternetConnection }: Props) {
  const styles = useThemedStyles(createStyles);
  const amount = describeAmount(transaction);
  const description = transaction.nonCashDetails?.nonCashGiftDescription;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={{ paddingBottom: useBottomInset() }}>
        <View style={styles.top}>
          {!!description && <Text style={styles.headline}>{description}</Text>}
          {amount && <Text style={styles.headline}>{amount}</Text>}
          <Text style={styles.quiet}>ID #{transaction.donorPlatformId}</Text>
          <Text style={styles.quiet}>{describeTime(transaction, olsonTimezone)}</Text>
        </View>
        <View style={styles.rows}>
          {getDetailRows(transaction).map((row, index) => (
            <View key={row.label} style={index > 0 && styles.divided}>
              <Row {...row} />
            </View>
          ))}
        </View>
      </ScrollView>
      {!hasInternetConnection && <NoInternetConnectionBanner />}
    </View>
  );
}

function Row({ label, value, note }: DetailRow) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.values}>
        <Text style={styles.value}>{value}</Text>
        {!!note && <Text style={styles.note}>{note}</Text>}
      </View>
    </View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) => {
  const primary = text.primary;
  const quiet = text.secondary;
  return StyleSheet.create({
    screen: { flex: 1, backgroundColor: background.default },
    // The banner fits into the padding.
    top: { alignItems: 'center', gap: 6, paddingHorizontal: 20, paddingTop: 50, paddingBottom: 30 },
    headline: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.largerPlus,
      textAlign: 'center',
      color: primary,
    },
    quiet: { fontSize: Fonts.size.small, textAlign: 'center', color: quiet },
    rows: { paddingHorizontal: 20, backgroundColor: background.card },
    divided: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: background.separator,
    },
    row: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingVertical: 10 },
    label: { width: 130, fontSize: Fonts.size.small, color: quiet },
    values: { flex: 1, alignItems: 'flex-end', gap: 2 },
    value: { fontSize: Fonts.size.standard, textAlign: 'right', color: primary },
    note: { fontSize: Fonts.size.smallest, textAlign: 'right', color: quiet },
  });
};
