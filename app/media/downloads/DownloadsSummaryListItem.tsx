// The row of My List that sums up the downloads and opens their screen.
import { StyleSheet, View } from 'react-native';
import type { Settings } from '@/app/design/church/settings';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { Metrics } from '@/app/design/tokens/metrics';
import { ListRow } from '@/app/lists/rows/ListRow';
import { listRowStyles } from '@/app/lists/rows/listRowStyles';
import { RowIndicator } from '@/app/lists/rows/RowEnd';
import { formatBytes } from '@/lib/formatBytes';
import { Text } from '@/platform/ui/text';

interface Props {
  /** Includes the downloads in progress. */
  count: number;
  /** The size of all completed downloads, in bytes. */
  fileSize: number;
  settings: Settings;
  /**
   * Called without arguments: the row wraps it in an arrow function, so nothing that ListRow
   * passes gets through.
   */
  onPress(): void;
}

/**
 * While a first download runs, `count` is 1 and `fileSize` is 0, so the row reads "1 Download" and
 * "Downloading...". Once a completed download adds to the size, the caption shows the total, even
 * if others are still running.
 */
export function DownloadsSummaryListItem({ count, fileSize, settings, onPress }: Props) {
  const rowStyles = useThemedStyles(listRowStyles);
  const font = getCustomFontStyle(settings);
  // Only exactly 1 takes the singular, so 0 gives "0 Downloads". The same text starts the
  // accessibility label.
  const title = `${count} Download${count === 1 ? '' : 's'}`;
  return (
    <ListRow
      useLegacyStyle
      rowHeight={Metrics.listItemRowHeight.md}
      accessibilityLabel={`${title} - Listen offline`}
      testID="list-item-downloads"
      onRowPress={() => onPress()}
    >
      <View style={[rowStyles.text, styles.texts]}>
        <Text style={[rowStyles.title, font]}>{title}</Text>
        <Text style={[rowStyles.secondaryText, font]}>Listen offline</Text>
        <Text style={[rowStyles.captionText, font]}>
          {fileSize === 0 ? 'Downloading...' : formatBytes(fileSize)}
        </Text>
      </View>
      <RowIndicator />
    </ListRow>
  );
}

/**
 * Independent of theme and settings, so it is created once when the module loads.
 */
const styles = StyleSheet.create({ texts: { gap: 5, paddingVertical: 8 } });
