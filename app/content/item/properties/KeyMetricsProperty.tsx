// The panel of figures of a "key_metrics" property.
import { StyleSheet } from 'react-native';
import { KeyMetrics } from '@/app/content/home/cards/KeyMetrics';
import { Colors } from '@/app/design/tokens/colors';
import { hasKeyMetricsData, type KeyMetrics as KeyMetricsData } from '@/app/media/properties';
import type { PropertyProps } from './propertyProps';

export function KeyMetricsProperty({ fields: { metrics, metricsCount } }: PropertyProps) {
  // The panel checks the type of each figure that it reads.
  const keyMetrics = { metrics, metricsCount: Number(metricsCount) || undefined } as KeyMetricsData;
  if (!hasKeyMetricsData(keyMetrics)) return null;
  return (
    <KeyMetrics
      keyMetrics={keyMetrics}
      containerStyle={styles.panel}
      columnStyle={keyMetrics.metricsCount === 1 && styles.onlyColumn}
    />
  );
}

const styles = StyleSheet.create({
  panel: {
    flexGrow: 0,
    width: 'auto',
    marginTop: 12,
    marginBottom: 12,
    marginHorizontal: 20,
    boxShadow: `0 1px 3px ${Colors.BLACK_ALPHA_20}`,
  },
  onlyColumn: { width: '100%' },
});
