// The list of downloaded audio files.
import { StyleSheet, View } from 'react-native';
import type { Settings } from '@/app/design/church/settings';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { RowList } from '@/app/lists/RowList';
import type { AudioDownload } from './audioDownloads';
import { DownloadListItem, type DownloadListItemProps } from './DownloadListItem';

interface Props {
  downloads: AudioDownload[];
  settings: Settings;
  /**
   * Typed from the row's own props, so a change in what DownloadListItem passes to its handlers
   * shows up here at compile time. Both handlers reach the rows unchanged.
   */
  handlePressItem: DownloadListItemProps['onPressItem'];
  handlePressDelete: DownloadListItemProps['onPressDelete'];
}

/**
 * Rows are keyed by URL, so the array must not hold the same URL twice; a list built from the
 * store's record can't, because the URL is the key there. The ends are found by index: of three
 * downloads, index 0 is first and index 2 is last, while a lone download is both.
 */
export function DownloadsScreenView({ downloads, settings, handlePressItem, handlePressDelete }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View testID="downloadsScreen" style={styles.screen}>
      <RowList
        data={downloads}
        keyExtractor={({ url }) => url}
        // By default the list holds its first row in place, which would hide a new download above it.
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item, index }) => (
          <DownloadListItem
            download={item}
            settings={settings}
            first={index === 0}
            last={index === downloads.length - 1}
            onPressItem={handlePressItem}
            onPressDelete={handlePressDelete}
          />
        )}
      />
    </View>
  );
}

/**
 * Kept outside the component, so that `useThemedStyles` is given the same function on each render.
 */
const createStyles = ({ themeColors: { background } }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: background.default },
  });
