import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Metrics } from '@/app/design/tokens/metrics';
import { ListRow } from '@/app/lists/rows/ListRow';

/** A row as a card of its own. Only the refreshed look of `ListRow` has margins. */
export const GivingRow = (props: ComponentProps<typeof ListRow>) =>
  featureFlags.APP_UI_REFRESH() ? (
    <ListRow {...props} />
  ) : (
    <View style={styles.card}>
      <ListRow {...props} />
    </View>
  );

const styles = StyleSheet.create({
  card: { marginHorizontal: Metrics.cardHorizontalSpacing, marginBottom: 8 },
});
