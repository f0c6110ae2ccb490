// Where the user stopped listening, in seconds by the audio's remote URL, so that a download and its stream share it.
import { readRecord } from '@/app/storage/content/readJson';
import { serializePromise } from '@/lib/async/serializePromise';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

type Positions = Record<string, unknown>;

/** Every change rewrites the whole map, so they run one after the other. */
const enqueue = serializePromise(async <Result>(task: (positions: Positions) => Result | Promise<Result>) =>
  task(await getAudioPlaybackPositions()),
);

const getAudioPlaybackPositions = async (): Promise<Positions> =>
  readRecord(await keyValue.getItem(Storage.AUDIO_PLAYBACK_POSITIONS));

const saveAudioPlaybackPositions = (positions: Positions) =>
  keyValue.setItem(Storage.AUDIO_PLAYBACK_POSITIONS, JSON.stringify(positions));

/** Null when the audio is to start at its beginning. */
export const getAudioPlaybackPosition = async (url?: string | null): Promise<number | null> =>
  url ? enqueue(({ [url]: seconds }) => (typeof seconds === 'number' && seconds > 0 ? seconds : null)) : null;

export const saveAudioPlaybackPosition = (url: string, seconds: number) =>
  enqueue(positions => saveAudioPlaybackPositions({ ...positions, [url]: seconds }));

export const clearAudioPlaybackPosition = (url: string) =>
  enqueue(async ({ [url]: cleared, ...others }) => {
    if (cleared !== undefined) await saveAudioPlaybackPositions(others);
  });
