import { fireEvent, render, screen } from '@testing-library/react-native';
import type { RelatedItem } from '@/app/content/item/contentItem';
import { Settings } from '@/app/design/church/settings';
import { settled } from '@/app/lists/settled.fake';
import { audioPlayerInitialState } from '@/app/media/audio/audioPlayer';
import { MediaStatus } from '@/app/media/kinds';
import { RelatedItems, type RelatedItemsProps } from './RelatedItems';

const related = (name: string, type = 'audio', bos = '{}') =>
  ({
    uuid: name,
    name,
    image: { uri: name },
    properties: [{ uuid: 'p', item: name, type, bos }],
  }) as RelatedItem;

async function show(props: Partial<RelatedItemsProps>) {
  const happened: unknown[] = [];
  render(
    <RelatedItems
      relatedItems={['One', 'Two', 'Three'].map(name => related(name))}
      title="MORE"
      currentItemUuid="One"
      width={375}
      open={({ uuid }) => happened.push(`open ${uuid}`)}
      analyticsSaveEvent={({ event, attributes }) => happened.push(`${event} ${attributes?.UUID}`)}
      audio_player={audioPlayerInitialState}
      settings={new Settings()}
      {...props}
    />,
  );
  await settled();
  return happened;
}

test('without a type they are a strip of cards, which reports its first scroll and every press', async () => {
  const happened = await show({ type: null });
  const strip = screen.getByTestId('relatedItemsStrip');
  expect(strip.props.snapToInterval).toBe(162.5);
  const size = { width: 375, height: 200 };
  for (const x of [10, 160]) {
    fireEvent.scroll(strip, {
      nativeEvent: { contentOffset: { x, y: 0 }, contentSize: size, layoutMeasurement: size },
    });
  }
  fireEvent.press(screen.getByText('Two'));
  expect(happened).toEqual(['RelatedContentScroll One', 'RelatedContentPress Two', 'open Two']);
});

test('audio rows mark the playing item with its duration, and the current item is not pressable', async () => {
  const happened = await show({
    type: 'AUDIO',
    audio_player: {
      ...audioPlayerInitialState,
      currentUuid: 'Two',
      nowPlaying: { title: 'Two', duration: 3725 },
      playingStatuses: { Two: MediaStatus.PLAYING, Three: MediaStatus.PAUSED },
    },
  });
  const rows = screen.getAllByRole('button');
  expect(rows.map(row => row.props.accessibilityLabel)).toEqual(['One', 'Two, 01:02:05, playing', 'Three']);
  fireEvent.press(screen.getByText('One'));
  fireEvent.press(screen.getByText('Three'));
  expect(happened).toEqual(['RelatedContentPress Three', 'open Three']);
});

test('event rows say when they are, if their data tells', async () => {
  const happened = await show({
    type: 'EVENT',
    relatedItems: [
      related('Fair', 'timeframe', JSON.stringify({ start_time: '2031-03-09T00:00:00Z', all_day: true })),
      related('Vigil', 'timeframe', JSON.stringify({ start_time: '2031-03-10T19:05:00' })),
      related('Garbled', 'timeframe', '{'),
      related('Undated', 'text'),
    ],
  });
  expect(screen.getAllByRole('button').map(row => row.props.accessibilityLabel)).toEqual([
    'View event, Fair, March 9, Sunday, All day event',
    'View event, Vigil, March 10, Monday 7:05 PM',
    'View event, Garbled',
    'View event, Undated',
  ]);
  fireEvent.press(screen.getByTestId('related-event-Vigil'));
  expect(happened).toEqual(['RelatedContentPress Vigil', 'open Vigil']);
});
