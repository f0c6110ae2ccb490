import { fireEvent, render, screen } from '@testing-library/react-native';
import { createPropertyProps } from '@/app/content/item/properties/rowProps.fake';
import { featureFlags } from '@/app/core/config/flags';
import { type AudioPlayerState, audioPlayerInitialState } from '@/app/media/audio/audioPlayer';
import { MediaStatus } from '@/app/media/kinds';
import { DeviceUtil } from '@/platform/device';
import type { BarAction } from './ActionBarButton';
import { ItemActionBar } from './ItemActionBar';

const actionOf = (type: string, click: string, bos: object = {}): BarAction => ({
  uuid: type,
  item: 'i',
  type,
  header: type,
  icon: null,
  bos: JSON.stringify(bos),
  actions: JSON.stringify({ click }),
});

function show(actions: BarAction[], audioPlayer: Partial<AudioPlayerState> = {}) {
  const handler = jest.fn();
  const { settings, open, dispatch, analyticsSaveEvent, navigateToGivingLink, playVideo } =
    createPropertyProps();
  const services = { settings, open, dispatch, analyticsSaveEvent, navigateToGivingLink, playVideo };
  render(
    <ItemActionBar
      {...services}
      actions={actions}
      audio_player={{ ...audioPlayerInitialState, ...audioPlayer }}
      actionLookup={action => record => handler(action?.click, record)}
    />,
  );
  return { ...services, handler };
}

const press = (label: string) => fireEvent.press(screen.getByText(label));

afterEach(() => jest.restoreAllMocks());

test('a press is counted, and the handler gets the data, which cannot replace a callback or an id', () => {
  const { handler, analyticsSaveEvent, open } = show([
    actionOf('website', 'open_url', { url: 'a.example', open: 1, message: 'Hi' }),
  ]);
  press('WEBSITE');
  expect(analyticsSaveEvent).toHaveBeenCalledWith({
    event: 'TakeAction',
    attributes: { UUID: 'website', Type: 'website', Source: 'Action Bar' },
  });
  expect(handler).toHaveBeenCalledWith(
    'open_url',
    expect.objectContaining({ url: 'a.example', item: 'i', open, message: undefined }),
  );
});

test('giving and video buttons bypass the action lookup', () => {
  jest.spyOn(featureFlags, 'YOUTUBE_MITIGATIONS').mockReturnValue(true);
  const { handler, navigateToGivingLink, playVideo } = show([
    actionOf('give', 'open_url', { giving_link: 'give.example' }),
    { ...actionOf('video', 'play_video'), icon: 'custom-youtube' },
  ]);
  press('GIVE');
  press('WATCH');
  expect(navigateToGivingLink).toHaveBeenCalledWith('give.example');
  expect(playVideo).toHaveBeenCalledWith('i', 'video');
  expect(handler).not.toHaveBeenCalled();
});

test('loading audio shows a spinner and takes no press', () => {
  const { handler } = show([actionOf('audio', 'play_audio')], {
    playingStatuses: { i: MediaStatus.LOADING, 'i/audio': MediaStatus.LOADING },
  });
  press('AUDIO');
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  expect(handler).not.toHaveBeenCalled();
});

test("of an item's two recordings, only the one that plays can be paused", () => {
  const recording = (uuid: string) => ({
    ...actionOf('audio', 'play_audio', { url: `${uuid}.mp3` }),
    uuid,
    header: uuid,
  });
  show([recording('sermon'), recording('songs')], {
    playingStatuses: { i: MediaStatus.PLAYING },
    uiPlayer: { title: 'Sunday', audioFileUrl: 'sermon.mp3' },
  });
  expect(screen.getByRole('button', { name: 'sermon, pause' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'songs' })).toBeTruthy();
});

test('a message action with unreadable JSON still shows its label and is counted', () => {
  const { analyticsSaveEvent } = show([
    { uuid: 'm', type: null, icon: null, label: 'Reply', bos: '{', actions: '{' },
  ]);
  press('REPLY');
  expect(analyticsSaveEvent).toHaveBeenCalledTimes(1);
});

test('Android has no FaceTime button, and a bar without buttons takes no room', () => {
  jest.replaceProperty(DeviceUtil, 'os', 'android');
  show([actionOf('default', 'facetime')]);
  expect(screen.toJSON()).toBeNull();
});
