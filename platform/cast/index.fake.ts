// Fake cast sender for tests, with a small receiver that plays on the test's clock.
import { createCastEmitter } from './createCastEmitter';
import { getStateCode, idleReasons, playerStates } from './stateNames';
import type { Cast, CastLoadRequest, CastMediaStatus } from './types';

const { on, emit, clear } = createCastEmitter();

const createReceiver = () => ({
  isConnected: false,
  /** False: it takes a load request and never reports on it. */
  isAnswering: true,
  media: null as CastLoadRequest | null,
  playerState: 'idle',
  position: 0,
  rate: 1,
  /** In seconds, of whatever is loaded. */
  duration: 300,
  /** Milliseconds from a load request until it plays. */
  loadTime: 500,
});

let timer: ReturnType<typeof setTimeout> | undefined;

const getStatus = (idleReason?: string): CastMediaStatus => ({
  streamDuration: fakeCast.duration,
  streamPosition: fakeCast.position,
  playerState: getStateCode(playerStates, fakeCast.playerState),
  idleReason: getStateCode(idleReasons, idleReason),
  playbackRate: fakeCast.rate,
  muted: false,
});

/** Like a real receiver's, its reports arrive after the command has returned. */
function enter(playerState: string, idleReason?: string) {
  clearTimeout(timer);
  fakeCast.playerState = playerState;
  if (playerState === 'idle') fakeCast.media = null;
  if (playerState === 'loading') timer = setTimeout(() => enter('playing'), fakeCast.loadTime);
  if (playerState === 'playing') timer = setTimeout(tick, 1000);
  const status = getStatus(idleReason);
  setTimeout(() => fakeCast.isConnected && emit('mediaStatusUpdated', status));
}

function tick() {
  const { duration, position, rate } = fakeCast;
  fakeCast.position = Math.min(duration, position + rate);
  if (fakeCast.position === duration) return enter('idle', 'finished');
  timer = setTimeout(tick, 1000);
  emit('mediaProgressUpdated', { duration, progress: fakeCast.position });
}

async function command(run: () => void) {
  if (!fakeCast.isConnected) throw new Error('There is no cast session');
  if (fakeCast.isAnswering) run();
}

const control = (change: { playerState?: string; position?: number; rate?: number }) =>
  command(() => fakeCast.media && enter(Object.assign(fakeCast, change).playerState));

export const cast: Cast = {
  on,
  getCastState: async () => (fakeCast.isConnected ? 'Connected' : 'NotConnected'),
  getMediaStatus: async () => (fakeCast.media ? getStatus() : null),
  getCurrentMedia: async () => fakeCast.media,
  loadMedia: media =>
    command(() => {
      Object.assign(fakeCast, { media, position: media.startPosition ?? 0, rate: 1 });
      enter('loading');
    }),
  play: () => control({ playerState: 'playing' }),
  pause: () => control({ playerState: 'paused' }),
  stop: () => command(() => fakeCast.media && enter('idle', 'cancelled')),
  seek: position => control({ position }),
  setPlaybackRate: rate => control({ rate }),
};

export const fakeCast = {
  ...createReceiver(),
  report: emit,
  /** The user chooses the receiver in the device picker. */
  connect() {
    emit('sessionStarting', undefined);
    fakeCast.isConnected = true;
    emit('sessionStarted', undefined);
  },
  disconnect() {
    emit('sessionEnding', undefined);
    fakeCast.isConnected = false;
    enter('idle');
    emit('sessionEnded', {});
  },
  reset() {
    clear();
    clearTimeout(timer);
    Object.assign(fakeCast, createReceiver());
  },
};
