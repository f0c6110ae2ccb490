// Leads a signed-out user from a bookmark's cue to the sign-in, and remembers the bookmark for afterwards.
import { put, type SagaGenerator, takeEvery } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { bookmarkSignIn } from '@/app/giving/bookmarks/bookmarkInputs';
import { navigationService } from '@/app/navigation/navigationService';
import { SIGN_IN_MODAL } from './identity/routes';
import { ProfileCreationSource } from './names';
import { setCreateProfileSource, setProfileCueBookmark } from './user';

export function* bookmarkSignInSaga(): SagaGenerator<void> {
  yield* takeEvery(bookmarkSignIn, openSignIn);
}

function* openSignIn({ payload }: ReturnType<typeof bookmarkSignIn>): SagaGenerator<void> {
  yield* put(setProfileCueBookmark(payload));
  yield* put(setCreateProfileSource(ProfileCreationSource.BOOKMARK_PROFILE_CUE));
  navigationService.navigate(SIGN_IN_MODAL);
  Analytics.saveEvent({ event: 'BookmarkProfileCueClick' });
}
