// A gift's row: its status as an icon, the recipient and the amount.
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { RowChevron } from '@/app/design/lists/RowChevron';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { GivingRow } from '@/app/giving/GivingRow';
import { TransactionStatus } from '@/app/giving/graphql/enums';
import type { GivingTransaction } from '@/app/giving/graphql/givingDocuments';
import { formatMoney } from '@/app/giving/money';
import { Text } from '@/platform/ui/text';
import { getMoney, isNonCash } from './gift';

interface Props {
  transaction: GivingTransaction;
  onPress(transaction: GivingTransaction): void;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

/** A larger amount loses its cents, or it would be too wide for its column. */
const largestWithCents = 999_999.99;

function getStatus(gift: GivingTransaction) {
  const { isARefund, wasRefunded, transactionStatus } = gift.paymentDetails ?? {};
  if (isARefund) return { icon: 'ReturnCircle', color: Colors.GREEN, label: 'Refund' };
  if (isNonCash(gift)) return { icon: 'TickCircle', color: Colors.GREEN, label: 'Recorded' };
  switch (transactionStatus) {
    case TransactionStatus.Success:
      return wasRefunded
        ? { icon: 'TickCircle', color: Colors.GREY, label: 'Refunded' }
        : { icon: 'TickCircle', color: Colors.GREEN, label: 'Successful' };
    case TransactionStatus.Failed:
      return { icon: 'AlertCircle', color: Colors.RED_DARK_300, label: 'Failed' };
    case TransactionStatus.Processing:
      return {
        icon: 'HourglassCircle',
        color: isRefreshed ? Colors.YELLOW : Colors.GREY_LIGHT_100,
        label: 'Processing',
      };
    default:
      return undefined;
  }
}

/** Leaves room for the recipient beside the amount. */
const mostGrowth = 1.5;

/** Renders only when its gift changes, however often the list does. */
export const TransactionListItem = memo(({ transaction, onPress }: Props) => {
  const styles = useThemedStyles(createStyles);
  const { merchant, fund } = transaction;
  const status = getStatus(transaction);
  return (
    <GivingRow
      rowHeight={isRefreshed ? Metrics.listItemRowHeight.md : undefined}
      cardStyle={styles.row}
      onRowPress={() => onPress(transaction)}
    >
      <View role="img" aria-label={status?.label} aria-hidden={!status} style={styles.status}>
        {status && (
          <SvgIcon name={status.icon} fill={status.color} width={26} height={26} defaultViewBox="0 0 26 26" />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.recipient}>
          <Text maxFontSizeMultiplier={mostGrowth} numberOfLines={2} style={styles.merchant}>
            {merchant.name}
          </Text>
          {!!fund && (
            <Text maxFontSizeMultiplier={mostGrowth} numberOfLines={1} style={styles.quiet}>
              {fund.name}
            </Text>
          )}
        </View>
        <Amount gift={transaction} />
      </View>
      {isRefreshed && <RowChevron containerStyle={styles.chevron} />}
    </GivingRow>
  );
});

function Amount({ gift }: { gift: GivingTransaction }) {
  const styles = useThemedStyles(createStyles);
  const color = useAmountColor(gift);
  const money = getMoney(gift);
  const description = gift.nonCashDetails?.nonCashGiftDescription;
  return (
    <View style={styles.amountColumn}>
      {money && (
        <Text maxFontSizeMultiplier={mostGrowth} style={[styles.amount, color]}>
          {gift.paymentDetails?.isARefund && '-'}
          {formatMoney(money, Number(money.amount) > largestWithCents)}
        </Text>
      )}
      {!!description && (
        <Text
          maxFontSizeMultiplier={mostGrowth}
          numberOfLines={isNonCash(gift) && money ? 1 : 2}
          style={[styles.quiet, styles.description]}
        >
          {description}
        </Text>
      )}
    </View>
  );
}

function useAmountColor({ paymentDetails }: GivingTransaction) {
  const { text } = useTheme().themeColors;
  switch (paymentDetails?.transactionStatus) {
    case TransactionStatus.Processing:
      return { color: isRefreshed ? Colors.YELLOW : text.tertiary };
    case TransactionStatus.Failed:
      return { color: Colors.RED };
    default:
      return undefined;
  }
}

const createStyles = ({ themeColors: { text } }: Theme) => {
  const primary = text.primary;
  return StyleSheet.create({
    row: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12 },
    status: { width: 26, height: 26, marginHorizontal: isRefreshed ? 16 : 0, alignSelf: 'center' },
    texts: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignSelf: 'center',
      alignItems: 'center',
      columnGap: 8,
      paddingVertical: 8,
      marginStart: isRefreshed ? 0 : 10,
    },
    // With less room, the amount moves below it.
    recipient: { flex: 1, minWidth: 90, gap: 3 },
    merchant: {
      ...getFontStyleForWeight(isRefreshed ? Fonts.weight.bold : Fonts.weight.medium),
      fontSize: isRefreshed ? Fonts.size.normal : Fonts.size.standard,
      color: primary,
    },
    quiet: { fontSize: Fonts.size.smaller, color: text.tertiary },
    amountColumn: { alignItems: 'flex-end' },
    amount: {
      ...getFontStyleForWeight(Fonts.weight.medium),
      fontSize: isRefreshed ? Fonts.size.normal : Fonts.size.standard,
      color: primary,
    },
    description: { maxWidth: 80, textAlign: 'right' },
    chevron: { marginHorizontal: 16 },
  });
};
