// A row of the downloads list: it plays the audio, and its cross deletes the download.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Indicator } from '@/app/design/buttons/Indicator';
import type { Settings } from '@/app/design/church/settings';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { Metrics } from '@/app/design/tokens/metrics';
import { ListRow } from '@/app/lists/rows/ListRow';
import { listRowStyles } from '@/app/lists/rows/listRowStyles';
import { PlayerButton } from '@/app/media/audio/PlayerButtons';
import { getFileName } from '@/app/navigation/webLinks';
import { unescapeEntities } from '@/app/storage/content/unescapeEntities';
import { formatBytes } from '@/lib/formatBytes';
import { Text } from '@/platform/ui/text';
import type { AudioDownload } from './audioDownloads';

/** No-break spaces, since a browser collapses plain ones in a one-line text. */
const gap = '\u00a0'.repeat(3);

/**
 * The row holds no state of its own: both presses go to the parent, which decides what to play and
 * whether to delete.
 */
export interface DownloadListItemProps {
  download: AudioDownload;
  settings: Settings;
  first?: boolean;
  last?: boolean;
  onPressItem(itemUuid: string, url: string): void;
  /**
   * Gets the whole download, since deleting needs the file name as well as the URL.
   */
  onPressDelete(download: AudioDownload): void;
}

export function DownloadListItem({
  download,
  settings,
  first,
  last,
  onPressItem,
  onPressDelete,
}: DownloadListItemProps) {
  const { url, itemUuid, inProgress, fileSize } = download;
  // Earlier versions of the app stored titles as feeds write them.
  const title = unescapeEntities(download.title);
  const rowStyles = useThemedStyles(listRowStyles);
  // Shared by the spinner and the cross, which take turns in the same place.
  const color = useTheme().themeColors.text.tertiary;
  const limitLines = useLineLimit();
  const font = getCustomFontStyle(settings);
  // A running download shows only the progress text. A finished one shows its size, the gap and
  // the file name taken from the URL; if the size is missing or 0, the gap and the name remain.
  const details = inProgress
    ? 'Downloading...'
    : `${fileSize ? formatBytes(fileSize) : ''}${gap}${getFileName(url)}`;

  // The outer view holds the row and, as a later sibling, the overlay with the cross, which is
  // therefore drawn on top. While a download runs, the spinner replaces the cross, so it can't be
  // deleted from here until it has finished. The overlay repeats the first and last container
  // styles of the row.
  return (
    <View>
      <ListRow
        useLegacyStyle
        rowHeight={Metrics.listItemRowHeight.sm}
        first={first}
        last={last}
        accessibilityLabel={`Downloaded audio file for ${title}`}
        testID={`list-item-download_${url}`}
        onRowPress={() => onPressItem(itemUuid, url)}
      >
        <View style={[rowStyles.text, styles.texts]}>
          <Text numberOfLines={limitLines(1)} style={[rowStyles.title, font]}>
            {title}
          </Text>
          <Text
            numberOfLines={1}
            ellipsizeMode="middle"
            style={[rowStyles.secondaryText, rowStyles.subtitleContainer, font]}
          >
            {details}
          </Text>
        </View>
      </ListRow>
      {/* Over the row, not inside it: a screen reader can't reach a button within a button. */}
      <View style={[styles.accessory, first && rowStyles.containerFirst, last && rowStyles.containerLast]}>
        {inProgress ? (
          <Indicator color={color} />
        ) : (
          <PlayerButton
            icon="Close"
            label={`Delete ${title}`}
            size={18}
            color={color}
            onPress={() => onPressDelete(download)}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The right margin of the texts is the button's width plus 4, which keeps a long title from
 * running under the cross. The overlay spans the full height of the row through top and bottom 0
 * and centres its content. With "box-none" it takes no touches itself, so a press beside the
 * button still reaches the row below. The flag is read once, when the module loads, so a later
 * change of it doesn't move the button.
 */
const styles = StyleSheet.create({
  texts: { marginRight: Metrics.buttonSize + 4 },
  accessory: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: featureFlags.APP_UI_REFRESH() ? 20 : 12,
    width: Metrics.buttonSize,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
