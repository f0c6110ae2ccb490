import { EventEmitter } from 'node:events';
import { type CastModule, createCast } from './createCast';
import { nativeCast } from './nativeCast';
import type { CastEvents } from './types';

/** A mock of the native module, whose `onX` methods each subscribe to one event. */
function setUp({ hasSession = false } = {}) {
  const native = new EventEmitter();
  const subscribing = <Members extends object>(members: Members) =>
    new Proxy(members, {
      get: (_, name: string) =>
        !name.startsWith('on')
          ? Reflect.get(members, name)
          : (listener: () => void) => {
              native.on(name, listener);
              return { remove: () => native.off(name, listener) };
            },
    });
  const client = subscribing({
    loadMedia: jest.fn().mockResolvedValue(undefined),
    getMediaStatus: jest.fn(),
    stop: jest.fn(),
  });
  const sessions = subscribing({ getCurrentCastSession: async () => (hasSession ? { client } : null) });
  const cast = createCast({
    getSessionManager: () => sessions,
    getCastState: async () => (hasSession ? 'connected' : null),
  } as unknown as CastModule);
  const events: unknown[] = [];
  const names: (keyof CastEvents)[] = ['sessionEnding', 'mediaStatusUpdated', 'mediaProgressUpdated'];
  for (const name of names) cast.on(name, payload => events.push(payload ?? name));
  return { cast, native, client, events };
}

const status = {
  playerState: 'idle',
  idleReason: 'finished',
  streamPosition: 9,
  playbackRate: 1,
  isMuted: false,
};

test("reports a session's media once, in codes, and nothing after the session begins to end", () => {
  const { native, client, events } = setUp();
  native.emit('onSessionStarted', { client });
  native.emit('onSessionResumed', { client });
  native.emit('onMediaProgressUpdated', 8, 300);
  native.emit('onMediaStatusUpdated', null);
  native.emit('onMediaStatusUpdated', status);
  native.emit('onSessionEnding');
  native.emit('onMediaStatusUpdated', status);

  expect(events).toEqual([
    { progress: 8, duration: 300 },
    { playerState: 1, idleReason: 1, streamPosition: 9, playbackRate: 1, muted: false },
    'sessionEnding',
  ]);
});

test('follows a session that is older than the app, and reads back what was loaded', async () => {
  const { cast, native, client, events } = setUp({ hasSession: true });
  const media = {
    mediaUrl: 'https://church.example/talk.mp3',
    imageUrl: 'https://church.example/talk.png',
    title: 'Seeds',
    subtitle: 'Part 1',
    customData: { itemUuid: 'talk', propertyUuid: null },
  };
  await cast.loadMedia({ ...media, contentType: 'audio/mp3', startPosition: 12 });
  const [{ mediaInfo, startTime }] = client.loadMedia.mock.lastCall;
  client.getMediaStatus.mockResolvedValue({ ...status, mediaInfo });
  native.emit('onMediaProgressUpdated', 13, 300);

  expect(startTime).toBe(12);
  expect(await cast.getCastState()).toBe('Connected');
  expect(await cast.getCurrentMedia()).toEqual(media);
  expect(events).toEqual([{ progress: 13, duration: 300 }]);
});

test.each([
  [null, 0],
  [status, 0],
  [{ ...status, playerState: 'buffering' }, 1],
])('a stop is sent only to a receiver that has media (%#)', async (reported, count) => {
  const { cast, client } = setUp({ hasSession: true });
  client.getMediaStatus.mockResolvedValue(reported);
  await cast.stop();
  expect(client.stop).toHaveBeenCalledTimes(count);
});

test('without a session there is no media, and commands fail', async () => {
  const { cast } = setUp();
  expect([await cast.getCastState(), await cast.getMediaStatus()]).toEqual(['NoDevicesAvailable', null]);
  await expect(cast.pause()).rejects.toThrow('There is no cast session');
});

test('without the native part, the app can subscribe, and finds no devices', async () => {
  const cast = createCast(nativeCast);
  cast.on('sessionStarted', () => {});
  expect([await cast.getCastState(), await cast.getCurrentMedia()]).toEqual(['NoDevicesAvailable', null]);
  await expect(cast.play()).rejects.toThrow('There is no cast session');
});
