import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ContentItem } from '@/app/content/item/contentItem';
import { Settings } from '@/app/design/church/settings';
import * as Images from '@/app/images/images';
import type { Container, ItemProperty } from '@/app/storage/content/rows';
import { CachedPicture } from '@/platform/ui/picture';
import { ItemHeader } from './ItemHeader';

const property = (type: string, bos: object) => ({ type, bos: JSON.stringify(bos) }) as ItemProperty;
const event = property('timeframe', { start_time: '2027-03-12T12:00:00Z', all_day: true });
const audio = property('audio', { url: 'https://files.example/talk.mp3' });
const video = property('video', { url: 'https://files.example/talk.mp4' });
const imagesOf = (name: string) => JSON.stringify([{ lmw: `${name}-wide`, sqr: `${name}-square` }]);

function show(item: ContentItem, isVideoPlaying = false) {
  const players = { playAudio: jest.fn(), playVideo: jest.fn() };
  const parent = { images: imagesOf('parent') } as Container;
  render(
    <ItemHeader
      {...players}
      item={{ uuid: 'i', name: 'Salt & light', images: imagesOf('own'), parent, ...item }}
      settings={new Settings()}
      audio_player={{ playingStatuses: {} }}
      isVideoPlaying={isVideoPlaying}
    />,
  );
  return players;
}

const picture = () => screen.UNSAFE_queryByType(CachedPicture)?.props.source;
const buttons = () => screen.queryAllByRole('button').map(button => button.props.accessibilityLabel);

test.each<[string | undefined, ItemProperty[], string | undefined, boolean, boolean]>([
  ['detail-plain', [event], undefined, true, true],
  ['detail-plain', [video], undefined, false, true],
  ['detail-square', [event], 'own-wide', true, true],
  ['detail-square', [], 'own-square', false, true],
  ['detail-full', [video, event], 'own-wide', true, true],
  ['detail-full', [], 'own-wide', false, true],
  ['detail-full-no-overlay', [], 'own-wide', false, true],
  ['detail-full-no-label', [], 'own-wide', false, false],
  ['detail-other', [event], undefined, false, false],
  [undefined, [], undefined, false, false],
])('case %#, template %s: picture, date box and title', (template, properties, uri, hasDate, hasTitle) => {
  show({ template, properties });
  expect(picture()?.uri).toBe(uri);
  expect(screen.queryByText('Mar') !== null).toBe(hasDate);
  expect(screen.queryByText('Salt & light') !== null).toBe(hasTitle);
  expect(buttons()).toEqual([]);
});

test('unreadable images fall back to the parent’s, but audio falls back to the packaged artwork', () => {
  show({ template: 'detail-full', images: '{' });
  expect(picture()).toEqual({ uri: 'parent-wide' });
  show({ template: 'detail-full', images: null, isAudio: true, properties: [audio] });
  expect(picture()).toEqual(Images.audioCardDefaultTrans);
});

test('a recording has a button for each URL, unless its video is already playing', () => {
  const item = { template: 'detail-full', properties: [audio, video] };
  const { playAudio, playVideo } = show(item);
  fireEvent.press(screen.getByLabelText('Play audio'));
  fireEvent.press(screen.getByLabelText('Play video'));
  expect(playAudio).toHaveBeenCalledWith('i', 'https://files.example/talk.mp3');
  expect(playVideo).toHaveBeenCalledWith('i');

  show({ ...item, properties: [video, property('audio', {})] });
  expect(buttons()).toEqual(['Play video']);
  show(item, true);
  expect(screen.queryByLabelText(/^Play (audio|video)$/)).toBeNull();
});
