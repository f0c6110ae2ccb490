/*
 * Runs the real profile, user and settings reducers in a small store and checks them through their
 * selectors. Each test builds its own store, dispatches actions and reads the result back, so no
 * store state passes from one test to the next. Covered are the signed-in name, the selected tab,
 * the choice between a remote and a local picture, and the waiting times of the profile prompt.
 * Where time matters, the tests fix the clock, give explicit dates or count back from now.
 */
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { settings, settingsInit } from '@/app/design/church/settingsSlice';
import { ProfileTabRoutes } from './names';
import * as Profile from './profile';
import { resetShowProfilePromptInfo, shouldShowProfilePrompt, userReducer } from './user';

const { PushNotification, MyList, MyGiving } = ProfileTabRoutes;

/**
 * The reducers sit under the keys that the selectors read. The cast is needed because the store
 * holds only these three slices of `RootState`.
 */
function start() {
  const store = createStore(
    combineReducers({ profile: Profile.profileReducer, user: userReducer, settings }),
  );
  return { ...store, getState: () => store.getState() as RootState };
}

test('nobody is signed in until a known profile is there, and again without one', () => {
  const { dispatch, getState } = start();
  const look = () => [isSignedIn(getState()), Profile.getUserName(getState())];
  expect(look()).toEqual([false, '']);
  dispatch(Profile.saveProfile({ ...Profile.defaultProfile, firstName: 'Ada', isAnonymous: false }));
  // The trailing space is expected: the name is joined as first name, space, last name, and the
  // last name is empty here.
  expect(look()).toEqual([true, 'Ada ']);
  dispatch(Profile.clearProfile());
  expect(look()).toEqual([false, '']);
});

test('the selected tab stays only while the tabs are the same', () => {
  const { dispatch, getState } = start();
  const getIndex = () => Profile.getProfileTabNavigation(getState()).index;
  dispatch(Profile.changeProfileTab(2));
  // These are the same keys in the same order as at the start, so the index survives.
  dispatch(Profile.updateProfileTabs([PushNotification, MyList, MyGiving]));
  expect(getIndex()).toBe(2);
  // Only two tabs are left, and index 2 would point past the end.
  dispatch(Profile.updateProfileTabs([MyList, MyGiving]));
  expect(getIndex()).toBe(0);
});

test('the prompt counts anew after a sign-out', () => {
  // The half second shows that stored times are cut to whole seconds: 12:00:00.500 is expected
  // back as 12:00:00Z.
  jest.useFakeTimers({ now: new Date('2026-03-01T12:00:00.500Z') });
  const { dispatch, getState } = start();
  jest.setSystemTime(new Date('2026-03-02T12:00:00.500Z'));
  dispatch(resetShowProfilePromptInfo());
  expect(getState().user).toMatchObject({
    profilePromptShownTimes: 0,
    profilePromptLastShownAt: '2026-03-02T12:00:00Z',
  });
  // The prompt tests below count back from `Date.now()`, so the real clock has to return.
  jest.useRealTimers();
});

describe('the picture that is shown', () => {
  // Months count from zero, so 2 is March and `at(5)` is 10:05 local time.
  const at = (minute: number) => new Date(2026, 2, 1, 10, minute);
  const member = { ...Profile.defaultProfile, uuid: 'hannah', isAnonymous: false };
  // The action creator stamps the current time. Replacing its payload dates the copy at 10:05, so
  // the rows below can lie before, at or after it.
  const localCopy = { ...Profile.setCachedAvatar('local'), payload: { url: 'local', updatedOn: at(5) } };

  // The local copy is from minute 5. A remote picture of the same minute doesn't replace it, one
  // of minute 7 does, and a failed process never wins, whatever its time.
  test.each([
    [true, at(0), true, 'local'],
    [true, at(5), true, 'local'],
    [true, at(7), true, 'remote'],
    [true, null, true, 'local'],
    [true, null, false, 'remote'],
    [false, at(7), true, 'local'],
    [false, at(7), false, ''],
  ])('processed: %s, at %s, with a local copy: %s', (lastProcessSucceeded, lastProcessedOn, hasCopy, url) => {
    const { dispatch, getState } = start();
    // Saved first so that the second save has the same uuid. A change of user in between would
    // drop the local copy.
    dispatch(Profile.saveProfile(member));
    if (hasCopy) dispatch(localCopy);
    const avatar = { lastProcessSucceeded, lastProcessedOn, url: 'remote' };
    dispatch(Profile.saveProfile({ ...member, images: { ...member.images, avatar } }));
    expect([Profile.getAvatar(getState()), Profile.getWallpaper(getState())]).toEqual([url, '']);
  });

  test("is never the former user's", () => {
    const { dispatch, getState } = start();
    dispatch(Profile.saveProfile(member));
    dispatch(localCopy);
    dispatch(Profile.saveProfile({ ...Profile.defaultProfile, uuid: 'visitor' }));
    expect(Profile.getAvatar(getState())).toBe('');
  });
});

// The rows mark the limits: 30 days before the first prompt, 90 after one was shown, and none
// after four, even at 999 days. A sign-out 10 days ago holds the prompt back although the last one
// was 40 days ago.
test.each([
  [{ times: 0, days: 29.99 }, false],
  [{ times: 0, days: 30 }, true],
  [{ times: 1, days: 89 }, false],
  [{ times: 1, days: 90 }, true],
  [{ times: 3, days: 120 }, true],
  [{ times: 4, days: 999 }, false],
  [{ times: 0, days: 40, daysSinceSignOut: 10 }, false],
  [{ times: 0, days: 40, isMember: true }, false],
  [{ times: 0, days: 40, isEnabled: false }, false],
])('the prompt is due for %j: %s', (facts, isDue) => {
  const { times, days, daysSinceSignOut, isMember, isEnabled } = {
    daysSinceSignOut: 0,
    isMember: false,
    isEnabled: true,
    ...facts,
  };
  // One day is 86,400,000 ms. Fractions work too, so 29.99 days falls just short of the limit.
  const ago = (count: number) => new Date(Date.now() - count * 86_400_000).toISOString();
  const { dispatch, getState } = start();
  dispatch(Profile.saveProfile({ ...Profile.defaultProfile, isAnonymous: !isMember }));
  dispatch(
    settingsInit([{ id: 'app.profile.enabled', val: String(isEnabled), val_type: 'boolean', enabled: true }]),
  );
  // The user state is put together by hand, since the actions would not give it dates in the past.
  const user = {
    ...getState().user,
    profilePromptShownTimes: times,
    profilePromptLastShownAt: ago(days),
    logoutAt: daysSinceSignOut ? ago(daysSinceSignOut) : undefined,
  };
  expect(shouldShowProfilePrompt({ ...getState(), user })).toBe(isDue);
});
