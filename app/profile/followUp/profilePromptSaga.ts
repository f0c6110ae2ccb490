// After a sign-in, reports where it was started and completes what the user was doing before it.
import { put, type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { addPendingBookmark } from '@/app/giving/bookmarks/bookmarkInputs';
import { startDownload } from '@/app/media/downloads/audioDownloads';
import { saveProfile } from '@/app/profile/profile';
import {
  clearCreateProfileSource,
  clearProfileCueAudioDownload,
  clearProfileCueBookmark,
  getCreateProfileSource,
  getProfileCueAudioDownload,
  getProfileCueBookmarkItem,
} from '@/app/profile/user';

export function* profilePromptSaga(): SagaGenerator<void> {
  yield* takeLatest(saveProfile, saveProfilePromptSigninEventSaga);
}

function* saveProfilePromptSigninEventSaga({ payload }: ReturnType<typeof saveProfile>): SagaGenerator<void> {
  // Anonymous sign-ins and their token refreshes save a profile too, even in the middle of a sign-in.
  if (payload.isAnonymous) return;

  const source = yield* select(getCreateProfileSource);
  if (source) {
    Analytics.saveEvent({ event: 'LogInSuccessSource', attributes: { Source: source } });
    yield* put(clearCreateProfileSource());
  }

  const download = yield* select(getProfileCueAudioDownload);
  if (download) {
    yield* put(startDownload(download));
    yield* put(clearProfileCueAudioDownload());
  }

  const bookmark = yield* select(getProfileCueBookmarkItem);
  if (bookmark) {
    yield* put(clearProfileCueBookmark());
    yield* put(addPendingBookmark(bookmark));
  }
}
