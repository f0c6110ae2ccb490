// The profile's part in audio downloads: the sign-in from the player's cue, and the way back to My List.
import { put, type SagaGenerator, select, takeEvery } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { getDownload } from '@/app/media/downloads/audioDownloads';
import { audioDownloadSignIn, downloadsScreenLeft } from '@/app/media/downloads/profileActions';
import { ProfileTab } from '@/app/navigation/names';
import { navigationService } from '@/app/navigation/navigationService';
import { SIGN_IN_MODAL } from './identity/routes';
import { ProfileCreationSource } from './names';
import { changeProfileTab, getProfileTabNavigation } from './profile';
import { setCreateProfileSource, setProfileCueAudioDownload } from './user';

export function* audioDownloadsProfileSaga(): SagaGenerator<void> {
  yield* takeEvery(audioDownloadSignIn, openSignIn);
  yield* takeEvery(downloadsScreenLeft, selectMyList);
}

function* openSignIn({ payload }: ReturnType<typeof audioDownloadSignIn>): SagaGenerator<void> {
  if (!(yield* select(getDownload, payload.url))) yield* put(setProfileCueAudioDownload(payload));
  yield* put(setCreateProfileSource(ProfileCreationSource.AUDIO_DOWNLOAD_PROFILE_CUE));
  navigationService.navigate(SIGN_IN_MODAL);
  Analytics.saveEvent({ event: 'AudioDownloadProfileCueClick' });
}

function* selectMyList(): SagaGenerator<void> {
  const { routes } = yield* select(getProfileTabNavigation);
  const index = routes.findIndex(({ key }) => key === ProfileTab.MY_LIST);
  if (index >= 0) yield* put(changeProfileTab(index));
}
