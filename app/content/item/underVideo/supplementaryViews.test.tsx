// Tests the content under a single video and under a playlist.
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ContentItem, RelatedItem } from '@/app/content/item/contentItem';
import { createPropertyProps } from '@/app/content/item/properties/rowProps.fake';
import { settled } from '@/app/lists/settled.fake';
import { audioPlayerInitialState } from '@/app/media/audio/audioPlayer';
import { videoHosts } from '@/app/media/videoHosts';
import type { Container, ItemProperty } from '@/app/storage/content/rows';
import { PlaylistSupplementaryView } from './PlaylistSupplementaryView';
import { SupplementaryView } from './SupplementaryView';

const property = (type: string, header: string, url = '') =>
  ({ uuid: header, item: 'i', type, header, bos: JSON.stringify({ url, data: header }) }) as ItemProperty;
const related = (name: string, url: string) =>
  ({ uuid: name, name, properties: [property('video', 'Watch', url)] }) as RelatedItem;

const stream = related('Streamed', `https://${videoHosts.tovik}/webplayer/video.html?id=1`);
const file = related('A file', 'https://a.org/a.mp4');
const media = [property('video', 'Watch'), property('audio', 'Listen')];
const item: ContentItem = {
  uuid: 'i',
  name: 'Bread & wine',
  actions: [...media, property('website', 'Website')],
  properties: [...media, property('text', 'About')],
  relatedContentType: 'DEFAULT',
  relatedItems: [stream, file],
};

const { item: _item, uuid: _uuid, type: _type, header: _header, ...rowProps } = createPropertyProps();
const services = { ...rowProps, audio_player: audioPlayerInitialState };
const open = jest.fn();
const saveVideoAnalyticsEvent = jest.fn();
const shared = { services, itemTestID: 'under', saveVideoAnalyticsEvent };

async function show(changes: Partial<ContentItem>) {
  render(<SupplementaryView {...shared} item={{ ...item, ...changes }} openRelatedItem={open} />);
  await settled();
}

beforeEach(() => jest.clearAllMocks());

test('the item is shown without its own media, and only related streams are offered', async () => {
  await show({ parent: { related_content_title: 'More talks' } as Container });
  for (const text of ['Bread & wine', /website/i, /about/i, 'MORE TALKS']) screen.getAllByText(text);
  expect(screen.queryByText(/watch|listen|A file/i)).toBeNull();
  fireEvent.press(screen.getByText('Streamed'));
  expect(open).toHaveBeenCalledWith(stream);
  expect(saveVideoAnalyticsEvent).toHaveBeenCalledWith({
    event: 'RelatedContentPress',
    attributes: { UUID: 'Streamed' },
  });
});

test.each<[string, Partial<ContentItem>, boolean]>([
  ['shown for an item without a parent', {}, true],
  ['hidden without a stream among them', { relatedItems: [file] }, false],
  ['hidden when the parent turns them off', { parent: { related_content_on: 0 } as Container }, false],
  ['hidden when they are events', { relatedContentType: 'EVENT' }, false],
])('related videos are %s', async (_name, changes, isShown) => {
  await show(changes);
  expect(screen.queryByText('YOU MIGHT ALSO LIKE') !== null).toBe(isShown);
});

test('a playlist marks the current entry, shows stored durations, and opens only the other entries', async () => {
  const entries = ['One', 'Two', 'Three'].map(name => ({ name, streamingUrl: name }));
  render(
    <PlaylistSupplementaryView
      {...shared}
      item={item}
      currentItem={entries[0]!}
      tovikPlaylistItems={entries}
      openPlaylistRelatedItem={open}
      queryVideoState={key => (key === 'Three' ? undefined : { duration: 125 })}
    />,
  );
  await settled();
  expect(screen.getByRole('header', { name: 'One' })).toBeTruthy();
  const cards = screen.getAllByRole('button', { name: /\d\/3/ });
  for (const [index, text] of ['1/3Playing NowOne', '2/32:05Two', '3/3Three'].entries()) {
    expect(cards[index]).toHaveTextContent(text);
  }
  fireEvent.press(screen.getByText('1/3'));
  fireEvent.press(screen.getByText('3/3'));
  expect(open.mock.calls).toEqual([[entries[2]]]);
  expect(saveVideoAnalyticsEvent.mock.calls).toEqual([
    [{ event: 'VideoPlayerPlaylistItemPress', attributes: { Position: '3/3' } }],
  ]);
});
