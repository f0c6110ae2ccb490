/*
 * Runs the cast sagas in a real store against fake platform modules and a fake clock, and checks
 * where the sound is, what status the audio has and what the receiver was given. Most tests start
 * the app, play an audio, connect or disconnect the fake receiver, and then compare the store with
 * both fake players. Time passes only through the helpers that advance the clock, so every step
 * has to wait long enough for the sagas to react. The store and the fakes are shared variables:
 * the fakes are reset before each test, while the store is replaced whenever a test starts the
 * app.
 */
import type { Action } from '@reduxjs/toolkit';
import { contentFeature } from '@/app/content/feature';
import type { Card } from '@/app/content/home/cardsSlice';
import type { Feature } from '@/app/core/store/feature';
import { appLaunched, appResumed, global, networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import {
  audioControlPause,
  audioControlSetRate,
  audioControlStop,
  getAudioStatus,
  getRate,
  getUiPlayer,
  playAudio,
} from '@/app/media/audio/audioPlayer';
import { audioPlayerSaga } from '@/app/media/audio/audioPlayerSaga';
import { getAudioPlaybackPosition, saveAudioPlaybackPosition } from '@/app/media/audio/playbackPositions';
import { completeDownload, startDownload } from '@/app/media/downloads/audioDownloads';
import { mediaFeature } from '@/app/media/feature';
import { navigationService } from '@/app/navigation/navigationService';
import { createAppStore } from '@/app/shell/start/store';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeAudio } from '@/platform/audio/index.fake';
import { cast, fakeCast } from '@/platform/cast/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { getGoogleCastSessionState } from './googleCast';

/**
 * "Bread" has no picture on purpose, which makes it the case for the placeholder.
 */
const cards: Record<string, Partial<Card>> = {
  seeds: { title: 'Seeds', subtitle: 'Nora', imageUrl: 'seeds.jpg' },
  bread: { title: 'Bread' },
};

const content: Feature = {
  slices: { global, items: contentFeature.slices?.items },
  mediaContent: {
    ...contentFeature.mediaContent!,
    // Does nothing, so the table above is the only source of cards.
    fetchItemIfNeeded: () => async () => {},
    // Null for an unknown uuid, such as the URL that stands in as uuid when another sender's media
    // names no item.
    getCardByUuid: (_, uuid) => (cards[uuid] as Card) ?? null,
  },
};

let store: ReturnType<typeof createAppStore>;

/**
 * The async variant also lets promises settle between timers, which the sagas need in order to get
 * past their awaited calls.
 */
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const statusOf = (uuid: string) => getAudioStatus(store.getState(), uuid);
const uiPlayer = () => getUiPlayer(store.getState());

/**
 * The default of 0.01 advances the clock by 10 ms, enough for a saga to react while the audio
 * hardly moves.
 */
async function send(action: Action, seconds = 0.01) {
  store.dispatch(action);
  await wait(seconds);
}

const play = (uuid: string, seconds: number) => send(playAudio(uuid, `${uuid}.mp3`, 'Test'), seconds);

/**
 * Connects and leaves 0.6 seconds for the takeover, so callers can check the receiver right away.
 */
async function connect() {
  fakeCast.connect();
  await wait(0.6);
}

async function disconnect() {
  fakeCast.disconnect();
  await wait(0.2);
}

function startApp(os: 'android' | 'ios') {
  // The OS has to be set before the store exists, because the cast sagas read it once, at their
  // start, to choose between the iOS and the Android watchers.
  fakeDevice.set({ os });
  // The feature's own saga list is replaced by this one saga, and nothing is restored from
  // storage.
  store = createAppStore(
    [content, { ...mediaFeature, saved: undefined, sagas: [audioPlayerSaga] }],
    thunkServices,
  );
  store.dispatch(networkStatusChange(true));
}

/** The phone plays "Seeds" for 20 seconds, and the receiver takes over. */
async function startCasting(os: 'android' | 'ios' = 'android') {
  // After 20.1 seconds of play the phone stands at about 20, the starting point for the positions
  // that the tests expect.
  startApp(os);
  await play('seeds', 20.1);
  await connect();
}

/**
 * Without custom data the media belongs to no item of the app.
 */
const loadFromAnotherSender = (customData?: { itemUuid: string }) =>
  cast.loadMedia({ mediaUrl: 'other.mp3', title: 'Other', contentType: 'audio/mp3', customData });

beforeEach(() => {
  jest.useFakeTimers();
  // The fakes are module-level objects, so without a reset a session or a saved position would
  // leak into the next test.
  for (const fake of [fakeAnalytics, fakeAudio, fakeCast, fakeDevice, fakeKeyValue]) fake.reset();
  jest.spyOn(navigationService, 'navigate').mockImplementation();
});
afterEach(() => {
  jest.clearAllTimers();
  jest.useRealTimers();
});

test('the receiver takes over at the same second and rate, and the phone falls silent', async () => {
  startApp('android');
  await play('seeds', 0.1);
  // Ten seconds at double rate make about 20 seconds of audio, hence the position of 20 below.
  await send(audioControlSetRate(2, 'Test'), 10);
  await connect();

  expect(fakeCast).toMatchObject({ playerState: 'playing', position: 20, rate: 2 });
  expect(fakeCast.media).toMatchObject({
    mediaUrl: 'seeds.mp3',
    imageUrl: 'seeds.jpg',
    title: 'Seeds',
    subtitle: 'Nora',
    streamDuration: 300,
  });
  expect([fakeAudio.player.phase, statusOf('seeds'), getRate(store.getState())]).toEqual([
    'idle',
    'PLAYING',
    2,
  ]);
  expect(fakeAnalytics.events.at(-1)).toMatchObject({
    event: 'AudioGoogleCastStarted',
    attributes: { UUID: 'seeds', URL: 'seeds.mp3' },
  });
});

test('audio that is started during a session plays on the receiver, with a placeholder picture', async () => {
  startApp('android');
  await saveAudioPlaybackPosition('bread.mp3', 40);
  await connect();
  // A session that starts without active audio loads nothing.
  expect(fakeCast.media).toBeNull();

  await play('bread', 0.6);

  expect(fakeCast).toMatchObject({ playerState: 'playing', position: 40 });
  // The card of "bread" has no image, so the loader falls back to the bundled placeholder.
  expect(fakeCast.media?.imageUrl).toMatch(/^data:image\/png;base64,/);
  expect(fakeAudio.player.phase).toBe('idle');
});

describe.each(['android', 'ios'] as const)('disconnecting on %s', os => {
  test.each([
    ['playing', 'PLAYING'],
    ['paused', 'PAUSED'],
  ])("leaves the phone %s at the receiver's position", async (phase, status) => {
    await startCasting(os);
    await wait(10);
    if (phase === 'paused') await send(audioControlPause('Test'));
    await disconnect();

    // 20 seconds on the phone and 10 on the receiver make 30. With 0 digits, closeTo accepts a
    // difference of less than 0.5.
    expect(fakeAudio.player).toMatchObject({ url: 'seeds.mp3', phase, position: expect.closeTo(30, 0) });
    expect([statusOf('seeds'), uiPlayer()?.title]).toEqual([status, 'Seeds']);
  });
});

test('a download is cast by its remote URL, and handed back from its file', async () => {
  startApp('android');
  await send(startDownload({ url: 'seeds.mp3', itemUuid: 'seeds', title: 'Seeds' }));
  await send(completeDownload({ url: 'seeds.mp3', fileName: 'a.mp3', fileSize: 1 }));
  await play('seeds', 5);
  await connect();
  expect(fakeCast.media?.mediaUrl).toBe('seeds.mp3');

  await disconnect();
  // Only the file name is checked, since the folder depends on the device.
  expect(fakeAudio.player).toMatchObject({ url: expect.stringMatching(/^file:.*a\.mp3$/), phase: 'playing' });
});

test('a hand-back that is still loading leaves the next audio alone', async () => {
  await startCasting();
  await send(audioControlPause('Test'));
  // Not the helper, which would wait 200 ms: here only 10 ms pass, so "bread" starts while "seeds"
  // is still being handed back.
  fakeCast.disconnect();
  await wait(0.01);
  await play('bread', 1.1);

  expect(fakeAudio.player).toMatchObject({ url: 'bread.mp3', phase: 'playing', position: 1 });
  expect([statusOf('seeds'), statusOf('bread')]).toEqual(['READY', 'PLAYING']);
});

test('with a receiver that never answers, disconnecting hands back and closing stops the sound', async () => {
  await startCasting();
  await disconnect();
  // From here on the receiver confirms no load, so the status stays at loading however long the
  // test waits.
  fakeCast.isAnswering = false;
  await connect();
  await wait(31);
  expect(statusOf('seeds')).toBe('LOADING');

  await disconnect();
  expect([statusOf('seeds'), fakeAudio.player.phase]).toEqual(['PLAYING', 'playing']);

  await connect();
  await store.dispatch(audioControlStop('Test'));
  await wait(0.1);
  expect([uiPlayer(), fakeAudio.player.phase]).toEqual([null, 'idle']);
});

test('the end of the media closes the player and clears the saved position', async () => {
  await startCasting();
  await wait(10);
  // The phone stopped at about 20, so a larger saved value shows that the receiver's progress is
  // saved too.
  expect(await getAudioPlaybackPosition('seeds.mp3')).toBeGreaterThan(20);

  // The audio lasts 300 seconds and is at about 30, so this wait surely passes its end.
  await wait(300);
  expect([statusOf('seeds'), uiPlayer()]).toEqual(['READY', null]);
  expect(await getAudioPlaybackPosition('seeds.mp3')).toBeNull();
});

// With an item's uuid the title comes from its card, "Bread"; without one it is the title that the
// sender gave, "Other".
test.each([
  [{ itemUuid: 'bread' }, 'Bread'],
  [undefined, 'Other'],
])('media that another sender loads with %j replaces the current audio', async (customData, title) => {
  await startCasting();
  await loadFromAnotherSender(customData);
  await wait(1);

  expect(statusOf('seeds')).toBe('READY');
  expect(uiPlayer()).toMatchObject({ title, audioFileUrl: 'other.mp3' });
});

/**
 * Drops the connection without reporting an event. Object.assign returns the fake, which is
 * truthy, so the `&&` in the table goes on to the next step.
 */
const loseSession = () => Object.assign(fakeCast, { isConnected: false });
const resumeSession = () => fakeCast.report('sessionResumed', undefined);
/**
 * Returns a function, because the event must be reported inside the test, once casting has begun.
 */
const endWith = (error: string) => () => fakeCast.report('sessionEnded', { error });

// Each row holds the OS, what happens, the expected audio status and session state, and the step
// that makes it happen.
test.each<['android' | 'ios', string, string, string, () => unknown]>([
  ['ios', 'the receiver app is gone', 'READY', 'none', endWith('Application is not running')],
  ['ios', 'the session ends with another error', 'PLAYING', 'none', endWith('Network error')],
  ['ios', 'the session resumes', 'PLAYING', 'started', resumeSession],
  [
    'ios',
    'it resumes without media',
    'READY',
    'started',
    () => Object.assign(fakeCast, { media: null }) && resumeSession(),
  ],
  ['android', 'the app returns', 'PLAYING', 'started', () => store.dispatch(appResumed())],
  [
    'android',
    'it returns to a lost session',
    'READY',
    'none',
    () => loseSession() && store.dispatch(appResumed()),
  ],
])('on %s, when %s, the audio is %s and the session %s', async (os, _, status, session, happen) => {
  await startCasting(os);
  happen();
  await wait(0.1);

  expect([statusOf('seeds'), getGoogleCastSessionState(store.getState())]).toEqual([status, session]);
  // The phone stays silent in all rows: only a session that reports its ending hands the audio
  // back, and none of these do.
  expect(fakeAudio.player.phase).toBe('idle');
});

test('an iPhone that launches into a running session shows its audio and controls it', async () => {
  // The receiver is already playing before the store is created, so the app can learn of the
  // session only by asking for it at launch.
  await connect();
  await loadFromAnotherSender({ itemUuid: 'seeds' });
  await wait(5);
  startApp('ios');

  await send(appLaunched());
  expect([statusOf('seeds'), uiPlayer()?.title]).toEqual(['PLAYING', 'Seeds']);

  await send(audioControlPause('Test'));
  expect([statusOf('seeds'), fakeCast.playerState]).toEqual(['PAUSED', 'paused']);
});
