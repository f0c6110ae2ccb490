// A container of type "video_playback" inside the whole app, from the content database to the player.
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeVideo } from '@/platform/ui/video/index.fake';
import { list, page, video } from '@/server/content/source';
import { formatElapsedTime } from './formatElapsedTime';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const player = () => screen.getByTestId('container-video', { includeHiddenElements: true });
const slider = () => screen.getByLabelText('Video position');
const report = (event: string, payload?: object) => act(() => player().props[event](payload));

async function start() {
  fakeVideo.reset();
  publish([video('Walk', {}), list('About', {}, [page('Us', { text: 'Our story' })])]);
  await openApp().loadTabs();
  await screen.findByTestId('container-video');
}

test.each([
  [0, '00:00'],
  [4.2, '00:05'],
  [59.5, '01:00'],
  [75 * 60, '75:00'],
  [125 * 60, '125:00'],
])('%d seconds read %s', (seconds, label) => expect(formatElapsedTime(seconds)).toBe(label));

test('plays, seeks on release, starts over after the end, and pauses when its tab is left', async () => {
  await start();
  expect(player().props).toMatchObject({
    source: { uri: expect.stringMatching(/walk\.mp4$/) },
    paused: false,
  });
  expect(screen.queryByText('00:00')).toBeNull();
  report('onLoad', { duration: 200, currentTime: 0 });

  fireEvent(slider(), 'valueChange', 0.5);
  report('onProgress', { currentTime: 10, seekableDuration: 200 });
  expect(slider().props.value).toBe(0.5);
  fireEvent(slider(), 'slidingComplete', 0.5);
  fireEvent(slider(), 'slidingComplete', 0);
  expect(fakeVideo.seeks).toEqual([100]);
  expect(screen.getByText('01:40')).toBeTruthy();

  report('onEnd');
  expect(fakeVideo.seeks).toEqual([100, 0]);
  fireEvent.press(screen.getByLabelText('Play'));
  expect(player().props.paused).toBe(false);

  await act(async () => fireEvent.press(screen.getByLabelText('About')));
  expect(player().props.paused).toBe(true);
});

test('a video that breaks off can be tried again, and goes on where it was', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await start();
  report('onLoad', { duration: 200, currentTime: 0 });
  report('onProgress', { currentTime: 30, seekableDuration: 200 });
  report('onError', new Error('No network'));
  expect(screen.getByText("Can't play video")).toBeTruthy();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  report('onLoad', { duration: 200, currentTime: 0 });
  expect(fakeVideo.seeks).toEqual([30]);
  expect(player().props.paused).toBe(false);
});
