import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { RowChevron } from '@/app/design/lists/RowChevron';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { GivingStatementsCard } from '@/app/giving/overview/GivingStatementsCard';
import { TransactionListItem } from '@/app/giving/transactions/TransactionListItem';
import { ListRow } from '@/app/lists/rows/ListRow';
import { listRowStyles } from '@/app/lists/rows/listRowStyles';
import { action } from '@/catalogue/engine/action';
import { paymentTransaction } from '@/catalogue/fixtures/transactions';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';
import { Text } from '@/platform/ui/text';

const onRowPress = action('onPress');

const Entry = ({ title, children }: { title: string; children: ReactNode }) => (
  <StoryRow>
    <StorySection title={title}>{children}</StorySection>
  </StoryRow>
);

const PlainText = ({ text: written }: { text: string }) => {
  const { text } = useTheme().themeColors;
  return <Text style={[styles.plain, { color: roleOr(text.primary, undefined) }]}>{written}</Text>;
};

export const ListItems = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <Entry title="Simple List Item">
      <ListRow useLegacyStyle={false} onRowPress={onRowPress}>
        <PlainText text="This is a simple list item" />
      </ListRow>
    </Entry>
    <Entry title="Crazy List Item">
      <ListRow useLegacyStyle={false} onRowPress={onRowPress}>
        <Text style={styles.crazy}>
          This list item has a lot to say. It goes on for several lines, white on red, and fills its row. Rows
          grow with what is inside them.
        </Text>
      </ListRow>
    </Entry>
    <Entry title="Override containerStyle in List Item">
      <ListRow useLegacyStyle={false} onRowPress={onRowPress} cardStyle={styles.card}>
        <PlainText text="This one is also a short one. But the card styles have been overridden." />
      </ListRow>
    </Entry>
    <Entry title="Transaction Card">
      <TransactionListItem transaction={paymentTransaction} onPress={onRowPress} />
    </Entry>
    <Entry title="Giving Statements Card">
      <GivingStatementsCard onPress={onRowPress} badgeCount={5} />
    </Entry>
  </ScrollView>
);

/** Every frame that a row can have, filled as most templates do. */
export function RowFrames() {
  const row = useThemedStyles(listRowStyles);
  const content = (title: string, isUnread = false) => (
    <>
      <View style={row.text}>
        <Text style={[row.title, isUnread && row.titleWithNotification]}>{title}</Text>
        <View style={row.subtitleContainer}>
          <Text style={[row.secondaryText, isUnread && row.secondaryTextWithNotification]}>
            Sundays at 10 am
          </Text>
        </View>
      </View>
      <RowChevron
        color={isUnread ? Colors.GREY_DARK_100 : undefined}
        containerStyle={row.rowIndicatorContainer}
      />
    </>
  );
  const frame = { onRowPress, rowHeight: Metrics.listItemRowHeight.sm };
  return (
    <ScrollView>
      <ListRow {...frame} first>
        {content('First')}
      </ListRow>
      <ListRow {...frame} useLegacyStyle>
        {content('Flat in the release')}
      </ListRow>
      <ListRow {...frame} showDot>
        {content('Unread in the refreshed look', featureFlags.APP_UI_REFRESH())}
      </ListRow>
      <ListRow {...frame} last rowHeight={Metrics.listItemRowHeight.md}>
        {content('Last, and higher')}
      </ListRow>
    </ScrollView>
  );
}

export const Chevrons = () => (
  <StorySection>
    <StoryRow style={styles.chevrons}>
      <RowChevron />
      <RowChevron size={24} />
      <RowChevron size={32} color={Colors.RED} />
    </StoryRow>
  </StorySection>
);

const styles = StyleSheet.create({
  page: { marginTop: 50, marginBottom: 70 },
  content: { paddingBottom: 30 },
  plain: { flex: 1, alignSelf: 'center', paddingHorizontal: 10, paddingVertical: 5 },
  crazy: {
    flex: 1,
    padding: 10,
    borderRadius: Metrics.cardBorderRadius,
    color: Colors.WHITE,
    backgroundColor: Colors.RED_DARK_300,
  },
  card: { padding: 20, backgroundColor: Colors.GREEN },
  chevrons: { gap: 30 },
});
