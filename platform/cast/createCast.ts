// Maps the casting contract onto react-native-google-cast, which is passed in so that tests can replace it.
import type { CastContext, MediaInfo, MediaStatus, RemoteMediaClient } from 'react-native-google-cast';
import { createCastEmitter } from './createCastEmitter';
import { getStateCode, idleReasons, playerStates } from './stateNames';
import type { Cast, CastLoadRequest, CastMedia, CastMediaStatus, CastState } from './types';

export type CastModule = Pick<typeof CastContext, 'getCastState' | 'getSessionManager'>;

const castStates: Record<string, CastState | undefined> = {
  notConnected: 'NotConnected',
  connecting: 'Connecting',
  connected: 'Connected',
};

const toStatus = (status: MediaStatus): CastMediaStatus => ({
  streamDuration: status.mediaInfo?.streamDuration,
  streamPosition: status.streamPosition,
  playerState: getStateCode(playerStates, status.playerState),
  idleReason: getStateCode(idleReasons, status.idleReason),
  playbackRate: status.playbackRate,
  muted: status.isMuted,
});

const toMedia = ({ contentUrl, contentId, customData, metadata }: MediaInfo): CastMedia => ({
  mediaUrl: contentUrl || (contentId ?? ''),
  imageUrl: metadata?.images?.[0]?.url,
  title: metadata?.title,
  subtitle: metadata && 'subtitle' in metadata ? metadata.subtitle : undefined,
  customData,
});

const toMediaInfo = ({ mediaUrl, imageUrl, title, subtitle, ...request }: CastLoadRequest): MediaInfo => ({
  contentUrl: mediaUrl,
  contentType: request.contentType,
  streamDuration: request.streamDuration,
  customData: request.customData,
  metadata: { type: 'generic', title, subtitle, images: imageUrl ? [{ url: imageUrl }] : [] },
});

/** Without the module, there is never a device. */
export function createCast(module: CastModule | null): Cast {
  const sessions = module?.getSessionManager();
  const { on, emit } = createCastEmitter();
  let mediaSubscriptions: { remove(): void }[] = [];
  let isListening = false;

  function stopFollowingMedia() {
    for (const subscription of mediaSubscriptions) subscription.remove();
    mediaSubscriptions = [];
  }

  /** Progress reports must be asked for anew in each session. */
  function followMedia(client: RemoteMediaClient) {
    stopFollowingMedia();
    mediaSubscriptions = [
      client.onMediaStatusUpdated(status => status && emit('mediaStatusUpdated', toStatus(status))),
      client.onMediaProgressUpdated((progress, duration) =>
        emit('mediaProgressUpdated', { progress, duration }),
      ),
    ];
  }

  function listen() {
    isListening = true;
    if (!sessions) return;
    sessions.onSessionStarting(() => emit('sessionStarting', undefined));
    sessions.onSessionStarted(({ client }) => {
      followMedia(client);
      emit('sessionStarted', undefined);
    });
    sessions.onSessionStartFailed((_, error) => emit('sessionStartFailed', { error }));
    sessions.onSessionSuspended(() => emit('sessionSuspended', undefined));
    sessions.onSessionResuming(() => emit('sessionResuming', undefined));
    sessions.onSessionResumed(({ client }) => {
      followMedia(client);
      emit('sessionResumed', undefined);
    });
    sessions.onSessionEnding(() => {
      stopFollowingMedia();
      emit('sessionEnding', undefined);
    });
    sessions.onSessionEnded((_, error) => {
      stopFollowingMedia();
      emit('sessionEnded', { error });
    });
    // The system may have resumed a session before the app's script ran.
    findClient().then(
      client => client && followMedia(client),
      error => console.warn("The cast session can't be read", error),
    );
  }

  const findClient = async () => (await sessions?.getCurrentCastSession())?.client;
  const readStatus = async () => (await findClient())?.getMediaStatus();

  async function getClient() {
    const client = await findClient();
    if (!client) throw new Error('There is no cast session');
    return client;
  }

  return {
    on(name, listener) {
      if (!isListening) listen();
      return on(name, listener);
    },
    getCastState: async () => castStates[(await module?.getCastState()) ?? ''] ?? 'NoDevicesAvailable',
    async getMediaStatus() {
      const status = await readStatus();
      return status?.mediaInfo ? toStatus(status) : null;
    },
    async getCurrentMedia() {
      const mediaInfo = (await readStatus())?.mediaInfo;
      return mediaInfo ? toMedia(mediaInfo) : null;
    },
    async loadMedia(request) {
      const client = await getClient();
      // Not awaited: the module answers only once the receiver has loaded, by when its first reports are past.
      client
        .loadMedia({ mediaInfo: toMediaInfo(request), startTime: request.startPosition, autoplay: true })
        .catch(error => console.warn("The receiver can't load the media", error));
    },
    play: async () => (await getClient()).play(),
    pause: async () => (await getClient()).pause(),
    async stop() {
      const client = await getClient();
      // A receiver without media refuses a stop, and every playback begins with one.
      const playerState = (await client.getMediaStatus())?.playerState;
      if (playerState && playerState !== 'idle') await client.stop();
    },
    seek: async position => (await getClient()).seek({ position }),
    setPlaybackRate: async rate => (await getClient()).setPlaybackRate(rate),
  };
}
