import type { UnknownAction } from '@reduxjs/toolkit';
import { take } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { thunkServices } from '@/app/core/store/services';
import { addPendingBookmark } from '@/app/giving/bookmarks/bookmarkInputs';
import { startDownload } from '@/app/media/downloads/audioDownloads';
import { defaultProfile, profileReducer, saveProfile } from '@/app/profile/profile';
import {
  setCreateProfileSource,
  setProfileCueAudioDownload,
  setProfileCueBookmark,
  userReducer,
} from '@/app/profile/user';
import { signOut } from '@/app/services/identity/authActions';
import { createAppStore } from '@/app/shell/start/store';
import { clearTenant, setupTenantSelection } from '@/app/tenant/tenant';
import { profilePromptSaga } from './profilePromptSaga';

const download = { url: 'https://church.example/talk.mp3', title: 'Talk', itemUuid: 'talk' };
const bookmark = { target: { itemUuid: 'talk' }, snapshot: { title: 'Talk' } };
const member = saveProfile({ ...defaultProfile, uuid: 'hannah', isAnonymous: false });
const anonymous = saveProfile({ ...defaultProfile, uuid: 'visitor' });

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a sign-in', [member], true],
  ['a sign-in and the load after it', [member, member], true],
  ['an anonymous profile', [anonymous], false],
  ['an anonymous profile and then a sign-in', [anonymous, member], true],
  ['declined terms and a later sign-in', [signOut(), anonymous, member], false],
  ['leaving the church and a later sign-in', [clearTenant(), member], false],
  ['changing to another church and a later sign-in', [setupTenantSelection(), member], false],
])('what was pending is done once, or not at all, after %s', (_, actions, isDone) => {
  const saveEvent = jest.spyOn(Analytics, 'saveEvent').mockImplementation();
  const started: UnknownAction[] = [];
  function* record() {
    while (true) started.push(yield* take<UnknownAction>([startDownload.type, addPendingBookmark.type]));
  }
  const feature = {
    slices: { profile: profileReducer, user: userReducer },
    sagas: [profilePromptSaga, record],
  };
  const { dispatch } = createAppStore([feature], thunkServices);
  dispatch(setCreateProfileSource('audio_download_profile_cue'));
  dispatch(setProfileCueAudioDownload(download));
  dispatch(setProfileCueBookmark(bookmark));

  for (const action of actions) dispatch(action);

  expect(started).toEqual(isDone ? [startDownload(download), addPendingBookmark(bookmark)] : []);
  const event = { event: 'LogInSuccessSource', attributes: { Source: 'audio_download_profile_cue' } };
  expect(saveEvent.mock.calls).toEqual(isDone ? [[event]] : []);
});
