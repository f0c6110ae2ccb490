// A panel of up to three figures with their captions, on an impact card or an item's page.
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getTextColorOn } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import type { KeyMetrics as KeyMetricsData } from '@/app/media/properties';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';

interface Props {
  keyMetrics: KeyMetricsData;
  backgroundColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  columnStyle?: StyleProp<ViewStyle>;
}

const columns = ['col1', 'col2', 'col3'] as const;

/** The record is the church's JSON, so a field may hold anything. */
const toText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? `${value}` : '');

export function KeyMetrics({ keyMetrics, backgroundColor, containerStyle, columnStyle }: Props) {
  const styles = useThemedStyles(createStyles);
  const { width } = useWindowDimensions();
  const count = Number(keyMetrics.metricsCount ?? columns.length);
  if (Number.isNaN(count) || count < 1) return null;
  const shown = columns.slice(0, count).map(column => ({
    column,
    value: toText(keyMetrics.metrics?.[column]?.value),
    title: toText(keyMetrics.metrics?.[column]?.title),
  }));
  const longestValue = Math.max(...shown.map(({ value }) => value.length));
  const valueSize = fitValueSize(longestValue * count, width);
  const textColor = !!backgroundColor && { color: getTextColorOn(backgroundColor) };
  const ellipsizeMode = DeviceUtil.os === 'ios' ? 'clip' : 'tail';
  return (
    <View style={[styles.panel, count === 1 && styles.singlePanel, containerStyle]}>
      <View style={[styles.row, !!backgroundColor && { backgroundColor }]}>
        {shown.map(({ column, value, title }) => (
          <View
            key={column}
            accessible
            style={[styles.column, { flexBasis: `${100 / count}%` }, columnStyle]}
          >
            <Text
              allowFontScaling={false}
              ellipsizeMode={ellipsizeMode}
              numberOfLines={1}
              style={[styles.value, { fontSize: valueSize }, textColor]}
            >
              {value}
            </Text>
            <Text
              maxFontSizeMultiplier={1.3}
              ellipsizeMode={ellipsizeMode}
              numberOfLines={2}
              style={[styles.caption, textColor]}
            >
              {title}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** How many characters of the largest size fit across the panel, and on which width of the screen. */
const rowCapacity = 18;
const commonWidth = 390;

/** Long figures shrink, and none follows the text size: a figure that is cut off reads as another number. */
function fitValueSize(characters: number, width: number): number {
  const capacity = rowCapacity * Math.min(1, width / commonWidth);
  return Math.max(Fonts.size.small, Math.floor(Fonts.size.largest * Math.min(1, capacity / characters)));
}

const createStyles = ({ themeColors: { text, background } }: Theme) =>
  StyleSheet.create({
    panel: {
      flexGrow: 1,
      flexShrink: 1,
      zIndex: 1,
      borderRadius: Metrics.cardBorderRadius,
      boxShadow: `0 2px 6px ${Colors.BLACK_ALPHA_20}`,
    },
    singlePanel: { flexGrow: 0, width: '60%' },
    row: {
      flexDirection: 'row',
      paddingHorizontal: 6,
      overflow: 'hidden',
      borderRadius: Metrics.cardBorderRadius,
      backgroundColor: background.cardElevated,
    },
    column: { minWidth: 0, paddingVertical: 14, paddingHorizontal: 4 },
    value: {
      color: text.secondary,
      fontWeight: Fonts.weight.bold,
      textAlign: 'center',
    },
    caption: {
      marginTop: 2,
      color: text.tertiary,
      fontSize: Fonts.size.small,
      fontWeight: Fonts.weight.regular,
      textAlign: 'center',
    },
  });
