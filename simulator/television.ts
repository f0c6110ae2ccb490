// The simulated cast receiver. It plays in an audio element of the page, so it outlives a restart of the app.
import type { EmitCastEvent } from '@/platform/cast/createCastEmitter';
import { getStateCode, idleReasons, playerStates } from '@/platform/cast/stateNames';
import type { CastLoadRequest, CastMediaStatus } from '@/platform/cast/types';
import type { PhoneState } from '@/platform/simulated/state';
import type { Receiver } from '@/platform/simulated/types';

export const televisionName = 'Living room';

type PlayerState = 'idle' | 'loading' | 'playing' | 'paused';

/** What the panel shows of the television. */
export interface TelevisionScreen {
  media: CastLoadRequest;
  playerState: PlayerState;
  status: CastMediaStatus;
}

interface Options {
  isConnected(): boolean;
  onConnectionChange(isConnected: boolean): void;
  onScreenChange(screen: TelevisionScreen | undefined): void;
  emit: EmitCastEvent;
}

export function createTelevision({ isConnected, onConnectionChange, onScreenChange, emit }: Options) {
  const element = document.body.appendChild(Object.assign(new Audio(), { id: 'television' }));
  let media: CastLoadRequest | undefined;
  let playerState: PlayerState = 'idle';
  let reportedSecond = 0;

  const getStatus = (idleReason?: string): CastMediaStatus => ({
    streamDuration: Number.isFinite(element.duration) ? element.duration : media?.streamDuration,
    streamPosition: element.currentTime,
    playerState: getStateCode(playerStates, playerState),
    idleReason: getStateCode(idleReasons, idleReason),
    playbackRate: element.playbackRate,
    muted: element.muted,
  });

  const updateScreen = () => onScreenChange(media && { media, playerState, status: getStatus() });

  /** Reports travel over the network: they arrive after the command has returned, and only within the session. */
  function reportStatus(idleReason?: string) {
    const status = getStatus(idleReason);
    setTimeout(() => isConnected() && emit('mediaStatusUpdated', status));
  }

  function enter(state: PlayerState) {
    if (!media) return;
    playerState = state;
    reportStatus();
    updateScreen();
  }

  function unload(idleReason: string) {
    if (!media) return;
    playerState = 'idle';
    reportStatus(idleReason);
    media = undefined;
    element.removeAttribute('src');
    element.load();
    updateScreen();
  }

  async function play() {
    if (!media) return;
    // A missing file is reported by the error event, and an interrupted start by whatever interrupted it.
    element.play().catch(error => error.name === 'NotAllowedError' && enter('paused'));
  }

  element.onplaying = () => enter('playing');
  element.onpause = () => element.ended || enter('paused');
  element.onseeked = element.onratechange = () => enter(playerState);
  element.onended = () => unload('finished');
  element.onerror = () => unload('error');
  element.ontimeupdate = () => {
    const second = Math.floor(element.currentTime);
    if (playerState !== 'playing' || second === reportedSecond) return;
    reportedSecond = second;
    emit('mediaProgressUpdated', { duration: element.duration, progress: element.currentTime });
    updateScreen();
  };

  const receiver: Receiver = {
    getCastState: async () => (isConnected() ? 'Connected' : 'NotConnected'),
    getMediaStatus: async () => (media ? getStatus() : null),
    getCurrentMedia: async () => media ?? null,
    async loadMedia(request) {
      if (!isConnected()) throw new Error('There is no cast session');
      unload('interrupted');
      // Copied, since the app's objects die with its frame.
      media = structuredClone(request);
      element.src = media.mediaUrl;
      element.currentTime = media.startPosition ?? 0;
      enter('loading');
      await play();
    },
    play,
    pause: async () => element.pause(),
    stop: async () => unload('cancelled'),
    async seek(seconds) {
      element.currentTime = seconds;
    },
    async setPlaybackRate(rate) {
      element.playbackRate = rate;
    },
  };

  return {
    receiver,
    connect(shouldConnect: boolean) {
      if (shouldConnect === isConnected()) return;
      emit(shouldConnect ? 'sessionStarting' : 'sessionEnding', undefined);
      onConnectionChange(shouldConnect);
      if (shouldConnect) return emit('sessionStarted', undefined);
      unload('cancelled');
      emit('sessionEnded', {});
    },
    /** Tells a newly started app of the running session. On iOS, the app finds one with media by itself. */
    resumeSession(os: PhoneState['os']) {
      if (!isConnected() || (os === 'ios' && media)) return;
      emit('sessionResuming', undefined);
      emit('sessionResumed', undefined);
      if (media) reportStatus();
    },
  };
}
