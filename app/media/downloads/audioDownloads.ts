// The `audio_downloads` slice: the audio that is kept on the phone, or is on its way there.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { audioDownloadsActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';

export interface AudioDownloadRequest {
  /** The audio's remote URL. */
  url: string;
  itemUuid: string;
  title: string;
}

/**
 * An entry starts without a file name, then gets a temporary one, and ends with its final name and
 * size. There is no failed state: a download that fails loses its entry.
 */
export interface AudioDownload extends AudioDownloadRequest {
  inProgress: boolean;
  /** The name in the audio folder. It gets its extension when the download completes. */
  fileName?: string;
  /** In bytes, once completed. */
  fileSize?: number;
}

export interface AudioDownloadsState {
  /** By URL, in the order in which they were started. */
  downloads: Record<string, AudioDownload>;
}

/**
 * Adds the slice's key to the shared state type from here, so the state module needn't know this
 * one. The key must match the one under which the reducer is registered.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    audio_downloads: AudioDownloadsState;
  }
}

const initialState: AudioDownloadsState = { downloads: {} };

export const startDownload = createAction<AudioDownloadRequest>(types.AUDIO_DOWNLOADS_DOWNLOAD_START);

export const setDownloadFileName = createAction<{ url: string; fileName: string }>(
  types.AUDIO_DOWNLOADS_DOWNLOAD_SET_FILE_NAME,
);

export const completeDownload = createAction<{ url: string; fileName: string; fileSize: number }>(
  types.AUDIO_DOWNLOADS_DOWNLOAD_COMPLETED,
);

/**
 * An Error gives its own message, and other values are turned into text, so 'Network is
 * unavailable' stays as it is.
 */
export const failDownload = createAction(
  types.AUDIO_DOWNLOADS_DOWNLOAD_FAILED,
  // The crash report is made from the payload's `message`.
  (url: string, error: unknown) => ({
    payload: { url, error, message: error instanceof Error ? error.message : String(error) },
    error: true,
  }),
);

/**
 * The reducer needs only the URL. The file name is for the saga, which removes the file.
 */
export const deleteDownload = createAction<{ url: string; fileName?: string }>(types.AUDIO_DOWNLOADS_DELETE);

export const deleteAllDownloads = createAction(types.AUDIO_DOWNLOADS_DELETE_ALL);

export const audioDownloadsReducer = createReducer(initialState, on =>
  on
    .addCase(startDownload, ({ downloads }, { payload: { url, itemUuid, title } }) => {
      // Replaces an entry of the same URL as a whole, so no file name or size is carried over from
      // an earlier download.
      downloads[url] = { inProgress: true, itemUuid, url, title };
    })
    .addCase(setDownloadFileName, ({ downloads }, { payload: { url, fileName } }) => {
      const download = downloads[url];
      // The entry may have been deleted since the download started, and there is then nothing to
      // name.
      if (download) download.fileName = fileName;
    })
    .addCase(completeDownload, ({ downloads }, { payload: { url, fileName, fileSize } }) => {
      const download = downloads[url];
      // Without the check, a download that completes after its deletion would come back as an
      // entry without title and UUID.
      if (download) downloads[url] = { ...download, inProgress: false, fileName, fileSize };
    })
    .addCase(failDownload, ({ downloads }, { payload }) => {
      delete downloads[payload.url];
    })
    .addCase(deleteDownload, ({ downloads }, { payload }) => {
      delete downloads[payload.url];
    })
    .addCase(deleteAllDownloads, () => initialState),
);

/**
 * Narrower than the whole state, so the selectors depend on this slice alone.
 */
type State = Pick<RootState, 'audio_downloads'>;

export const getAudioDownloads = (state: State) => state.audio_downloads;
export const getDownloads = (state: State) => getAudioDownloads(state).downloads;
/**
 * Memoized: the same array is returned until the record changes, which spares components needless
 * renders. Object.values keeps the order in which the URLs were added.
 */
export const getDownloadsList = createSelector(getDownloads, downloads => Object.values(downloads));

/**
 * Accepts a missing URL, so callers can ask before they know what is playing or shown. An unknown
 * URL gives undefined too.
 */
export const getDownload = (state: State, url: string | null | undefined): AudioDownload | undefined =>
  url ? getDownloads(state)[url] : undefined;
