// A container of type "video_playback" inside the whole app, from the content database to the player.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { networkStatusChange } from '@/app/core/store/global';
import { audioControlPlay, playAudio } from '@/app/media/audio/audioPlayer';
import { openVideoModal } from '@/app/media/video/openVideoModal';
import { getIsVideoPlaying, setMiniPlayer } from '@/app/media/video/videos';
import { itemId, openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeAudio } from '@/platform/audio/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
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

describe('only one player is heard', () => {
  const openTab = (name: string) => act(async () => fireEvent.press(screen.getByLabelText(name)));

  async function startElsewhere() {
    fakeVideo.reset();
    fakeHttp.answer = () => ({ body: { cdnManifestUrls: [{ hlsUrl: 'a.m3u8', dashUrl: 'a.mpd' }] } });
    publish([
      list('About', {}, [page('Sunday', { watch: { on: 'the streaming library' } })]),
      video('Walk', {}),
    ]);
    const app = openApp({ containers: { default: () => null } });
    await app.loadTabs();
    await screen.findByLabelText('Walk');
    act(() => void app.dispatch(networkStatusChange(true)));
    return app;
  }

  test('a talk pauses for the video, and the video for the talk that goes on', async () => {
    const { dispatch } = await startElsewhere();
    act(() => void dispatch(playAudio(itemId('Sunday'), 'talk.mp3', 'Test')));
    await waitFor(() => expect(fakeAudio.player.phase).toBe('playing'));

    fireEvent.press(await screen.findByLabelText('Minimize player'));
    await waitFor(() => openTab('Walk'));
    await screen.findByTestId('container-video');
    await waitFor(() => expect(fakeAudio.player.phase).toBe('paused'));
    expect(player().props.paused).toBe(false);

    for (const playOn of [() => void dispatch(audioControlPlay('Lock screen')), fakeAudio.resume]) {
      await act(async () => playOn());
      await waitFor(() => expect(fakeAudio.player.phase).toBe('playing'));
      expect(player().props.paused).toBe(true);
      fireEvent.press(screen.getByLabelText('Play video'));
      await waitFor(() => expect(fakeAudio.player.phase).toBe('paused'));
    }
  });

  test('so does a stream in the mini player', async () => {
    const { dispatch, getState } = await startElsewhere();
    await act(() => dispatch(openVideoModal({ uuid: itemId('Sunday') })));
    act(() => void dispatch(setMiniPlayer(true)));
    const isStreamHeard = () => getIsVideoPlaying(getState());
    await waitFor(() =>
      expect(screen.UNSAFE_root.findAll(({ type }) => String(type) === 'Video')).toHaveLength(1),
    );
    const stream = screen.UNSAFE_root.find(({ type }) => String(type) === 'Video');
    act(() => stream.props.onLoad({ duration: 100, currentTime: 0 }));
    expect(isStreamHeard()).toBe(true);

    await openTab('Walk');
    await screen.findByTestId('container-video');
    expect([isStreamHeard(), player().props.paused]).toEqual([false, false]);

    fireEvent.press(screen.getByLabelText('Play video'));
    expect([isStreamHeard(), player().props.paused]).toEqual([true, true]);
  });
});
