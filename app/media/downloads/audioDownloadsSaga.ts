// Sagas that download audio, delete it again, and clean up after downloads that the last run didn't finish.
import {
  call,
  cancelled,
  put,
  race,
  type SagaGenerator,
  select,
  take,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { getNetworkStatus, openBottomToast, openDropDownAlert } from '@/app/core/store/global';
import { openMyListTab } from '@/app/navigation/openMyListTab';
import { getExtension } from '@/app/navigation/webLinks';
import { AudioDownloadsErrorMessages } from '@/app/services/identity/authTexts';
import type { DownloadResponse } from '@/platform/files/types';
import { restored } from '@/platform/savedState/restored';
import { newUuid } from '@/platform/uuid';
import {
  type AudioDownloadRequest,
  completeDownload,
  deleteAllDownloads,
  deleteDownload,
  failDownload,
  getDownloadsList,
  setDownloadFileName,
  startDownload,
} from './audioDownloads';
import {
  deleteAllAudioFiles,
  deleteAudioFile,
  downloadFile,
  getStat,
  listAudioFiles,
  renameFile,
} from './audioFiles';
import { mapExtension } from './mapExtension';

type FailureType = 'deleted' | 'partial-download' | 'unknown-extension' | 'general-error';
type Metrics = { ContentLength: number };

/**
 * Downloads run side by side, as do single deletions. For deleting everything and for the cleanup
 * after a restore, a new action cancels a run that is still going.
 */
export function* audioDownloadsSaga(): SagaGenerator<void> {
  yield* takeEvery(startDownload, audioDownloadsDownloadStartSaga);
  yield* takeLatest(deleteAllDownloads, audioDownloadsDeleteAllSaga);
  yield* takeEvery(deleteDownload, audioDownloadsDeleteSaga);
  yield* takeLatest(restored, audioDownloadsIncompleteSaga);
}

const getAttributes = ({ url, itemUuid }: AudioDownloadRequest) => ({ URL: url, UUID: itemUuid });

/**
 * Sends analytics only. The caller has to deal with the entry and the file.
 */
function logFailure(request: AudioDownloadRequest, Type: FailureType, metrics?: Metrics) {
  const attributes = { ...getAttributes(request), Type };
  Analytics.saveEvent({ event: AnalyticsEventNames.AudioDownloadFailed, attributes, metrics });
}

const warnOfRemoval = (error: unknown) => console.warn("Downloaded audio can't be deleted", error);

/**
 * Takes one download from the network check to its outcome. Failures that `download` recognizes
 * end there, with the entry deleted and logged. Errors that are thrown, such as by a failed
 * renaming, reach the catch, which reports them through `failDownload`.
 */
function* audioDownloadsDownloadStartSaga({
  payload: request,
}: ReturnType<typeof startDownload>): SagaGenerator<void> {
  const { url } = request;
  if (!(yield* select(getNetworkStatus))) {
    yield* put(openDropDownAlert(AudioDownloadsErrorMessages.NETWORK_ERROR, false));
    yield* put(failDownload(url, 'Network is unavailable'));
    return;
  }

  // A random name without extension, because the extension is chosen from the response.
  const fileName = newUuid();
  try {
    Analytics.saveEvent({
      event: AnalyticsEventNames.AudioDownloadStarted,
      attributes: getAttributes(request),
    });
    // Stored first, so that the next launch finds the file of an interrupted transfer.
    yield* put(setDownloadFileName({ url, fileName }));
    // When everything is deleted, the race cancels `download`, and with it `transfer`, which
    // aborts the request. When the download ends first, `deleted` is undefined.
    const { deleted } = yield* race({
      deleted: take(deleteAllDownloads),
      ended: call(download, request, fileName),
    });
    // The reducer has emptied the list and another saga removes the folder, so only the event is
    // left to send.
    if (deleted) logFailure(request, 'deleted');
  } catch (error) {
    yield* put(failDownload(url, error));
    logFailure(request, 'general-error');
    // The file still has its temporary name if the renaming failed. A removal error is caught
    // here, since it would otherwise pass up to the watcher and end it.
    yield* call(() => deleteAudioFile(fileName).catch(warnOfRemoval));
  }
}

function* download(request: AudioDownloadRequest, fileName: string): SagaGenerator<void> {
  const { url } = request;
  // One action does both jobs: the reducer drops the entry, and `audioDownloadsDeleteSaga` removes
  // the file.
  function* discard(type: FailureType, metrics?: Metrics): SagaGenerator<void> {
    yield* put(deleteDownload({ url, fileName }));
    logFailure(request, type, metrics);
  }

  const response = yield* call(transfer, url, fileName);
  // An error page arrives as a normal response, so the status must be checked: 200 to 299 passes,
  // 404 doesn't.
  if (!response || response.status < 200 || response.status > 299) return yield* discard('partial-download');

  const { 'content-type': contentType = '', 'content-length': contentLength } = response.headers;
  // The server's media type comes first, and the URL's extension is the fallback for a missing or
  // unknown type.
  const extension = mapExtension(contentType) ?? getExtension(url);
  if (!extension) return yield* discard('unknown-extension');

  const metrics = contentLength ? { ContentLength: Number.parseInt(contentLength, 10) } : undefined;
  const { size } = yield* call(getStat, fileName);
  // Catches a truncated file: with 1000 bytes announced and 400 on disk, the download is
  // discarded. Without an announced length, any size passes.
  if (metrics && metrics.ContentLength !== size) return yield* discard('partial-download', metrics);

  const finalName = `${fileName}.${extension}`;
  // Renamed before the entry is completed, so that a completed entry names a file that exists. If
  // the renaming throws, the entry is never completed.
  yield* call(renameFile, fileName, finalName);
  yield* put(completeDownload({ url, fileSize: size, fileName: finalName }));
  Analytics.saveEvent({
    event: AnalyticsEventNames.AudioDownloadSucceeded,
    attributes: getAttributes(request),
    metrics,
  });
  yield* put(
    openBottomToast({
      message: 'View your downloads',
      actionText: 'Go to My List',
      svgIconName: 'Downloaded',
      onPressAction: openMyListTab('AudioDownloadToast'),
    }),
  );
}

/** Gives no response when the transfer fails. Cancelling this saga aborts the transfer. */
function* transfer(url: string, fileName: string): SagaGenerator<DownloadResponse | undefined> {
  const controller = new AbortController();
  try {
    return yield* call(downloadFile, url, fileName, controller.signal);
  } catch (error) {
    console.warn("The audio can't be downloaded", error);
    return undefined;
  } finally {
    // True only if the saga was cancelled, so a transfer that ended or failed by itself isn't
    // aborted.
    if (yield* cancelled()) controller.abort();
  }
}

/**
 * The reducer has already dropped the entry when this runs, so the file name has to come with the
 * action.
 */
function* audioDownloadsDeleteSaga({ payload }: ReturnType<typeof deleteDownload>): SagaGenerator<void> {
  yield* call(() => deleteAudioFile(payload.fileName).catch(warnOfRemoval));
}

function* audioDownloadsDeleteAllSaga(): SagaGenerator<void> {
  yield* call(() => deleteAllAudioFiles().catch(warnOfRemoval));
}

function* audioDownloadsIncompleteSaga({ payload }: ReturnType<typeof restored>): SagaGenerator<void> {
  // The list is read once before the loop, so deleting entries on the way doesn't disturb it.
  // Interrupted downloads are dropped, not resumed.
  for (const download of yield* select(getDownloadsList)) {
    if (!download.inProgress) continue;
    yield* put(deleteDownload({ url: download.url, fileName: download.fileName }));
    logFailure(download, 'partial-download');
  }
  // If the saved list couldn't be read, every file would look orphaned.
  if (payload.audio_downloads) yield* call(matchListWithFiles);
}

/**
 * UUIDs have no dots, so the part before the first one is the whole name: 'ab12.mp3' and 'ab12'
 * both give 'ab12'.
 */
const withoutExtension = (fileName = '') => fileName.split('.')[0];

/**
 * Compares both ways: finished entries without a file are dropped first, then files without an
 * entry are removed.
 */
function* matchListWithFiles(): SagaGenerator<void> {
  try {
    const finished = (yield* select(getDownloadsList)).filter(({ inProgress }) => !inProgress);
    const names: string[] = yield* call(listAudioFiles);
    // A phone that is restored from a backup has the list without the files, and could play none of them.
    for (const { url, fileName } of finished)
      if (!fileName || !names.includes(fileName)) yield* put(deleteDownload({ url, fileName }));
    // The list is saved with a delay, so a killed app can leave a file whose name it never recorded. The list is read
    // after the folder and compared without extensions, to spare a download that has started meanwhile.
    const known = new Set(
      (yield* select(getDownloadsList)).map(({ fileName }) => withoutExtension(fileName)),
    );
    // A file listed as 'ab12' stays even if its entry has become 'ab12.mp3' since. If a removal
    // fails, the loop ends and the remaining files are left for a later launch.
    for (const name of names) if (!known.has(withoutExtension(name))) yield* call(deleteAudioFile, name);
  } catch (error) {
    warnOfRemoval(error);
  }
}
