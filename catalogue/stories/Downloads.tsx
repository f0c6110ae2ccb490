// Stories of the downloads screen, its rows, and their summary in My List.
import { ScrollView } from 'react-native';
import { DownloadListItem, type DownloadListItemProps } from '@/app/media/downloads/DownloadListItem';
import { DownloadsScreenView } from '@/app/media/downloads/DownloadsScreenView';
import { DownloadsSummaryListItem } from '@/app/media/downloads/DownloadsSummaryListItem';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { download, downloadsFixture } from '@/catalogue/fixtures/downloads';
import { settings } from '@/catalogue/fixtures/settings';

const uuid = '3f2b8c1e-7a54-4d09-9b6e-52c0d81fa437';

/**
 * Renders one download row. The changes are spread last, so a story can replace any default, the
 * handlers included; without an argument the defaults stand.
 */
const row = (changes?: Partial<DownloadListItemProps>) => (
  <ScrollView>
    <DownloadListItem
      download={download}
      settings={settings}
      onPressItem={action('pressed item')}
      onPressDelete={action('pressed delete')}
      {...changes}
    />
  </ScrollView>
);

/**
 * Renders the summary row from a count and a total size, without needing any download records.
 */
const summary = (count: number, fileSize: number) => (
  <ScrollView>
    <DownloadsSummaryListItem
      count={count}
      fileSize={fileSize}
      settings={settings}
      onPress={action('onPress')}
    />
  </ScrollView>
);

const stories: StoryFunction = storiesOf => {
  storiesOf('Screens|Downloads').add('default', () => (
    <DownloadsScreenView
      downloads={downloadsFixture}
      settings={settings}
      handlePressItem={action('handlePressItem')}
      handlePressDelete={action('handlePressDelete')}
    />
  ));
  // The stories that alter the download copy the fixture first, so the shared object stays as it
  // was for the others. The one in progress clears fileSize as well as setting the flag. The long
  // URL joins the uuid to itself, giving a file name of 73 characters before its extension, with
  // no spaces to break at.
  storiesOf('Components|List item/Download')
    .add('Default', () => row())
    .add('First', () => row({ first: true }))
    .add('Last', () => row({ last: true }))
    .add('In progress', () => row({ download: { ...download, fileSize: undefined, inProgress: true } }))
    .add('Long title & URL', () =>
      row({
        download: {
          ...download,
          title: 'This is a really long title which will be truncated',
          url: `https://example.org/${uuid}-${uuid}.mp3`,
        },
      }),
    );
  // The story in progress pairs a count of 1 with a size of 0, so the row has an item but no size
  // to add up.
  storiesOf('Components|List item/Downloads')
    .add('default', () => summary(2, 329_252_864))
    .add('1 in progress', () => summary(1, 0));
};

export default stories;
