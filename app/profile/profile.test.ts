import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { ProfileTabRoutes } from './names';
import * as Profile from './profile';
import { resetShowProfilePromptInfo, userReducer } from './user';

const { PushNotification, MyList, MyGiving } = ProfileTabRoutes;

function start() {
  const store = configureStore({
    reducer: combineReducers({ profile: Profile.profileReducer, user: userReducer }),
  });
  return { ...store, getState: () => store.getState() as RootState };
}

test('nobody is signed in until a known profile is there, and again without one', () => {
  const { dispatch, getState } = start();
  const look = () => [isSignedIn(getState()), Profile.getUserName(getState())];
  expect(look()).toEqual([false, '']);
  dispatch(Profile.saveProfile({ ...Profile.defaultProfile, firstName: 'Ada', isAnonymous: false }));
  expect(look()).toEqual([true, 'Ada ']);
  dispatch(Profile.clearProfile());
  expect(look()).toEqual([false, '']);
});

test('the selected tab stays only while the tabs are the same', () => {
  const { dispatch, getState } = start();
  const getIndex = () => Profile.getProfileTabNavigation(getState()).index;
  dispatch(Profile.changeProfileTab(2));
  dispatch(Profile.updateProfileTabs([PushNotification, MyList, MyGiving]));
  expect(getIndex()).toBe(2);
  dispatch(Profile.updateProfileTabs([MyList, MyGiving]));
  expect(getIndex()).toBe(0);
});

test('the prompt counts anew after a sign-out', () => {
  jest.useFakeTimers({ now: new Date('2026-03-01T12:00:00.500Z') });
  const { dispatch, getState } = start();
  jest.setSystemTime(new Date('2026-03-02T12:00:00.500Z'));
  dispatch(resetShowProfilePromptInfo());
  expect(getState().user).toMatchObject({
    profilePromptShownTimes: 0,
    profilePromptLastShownAt: '2026-03-02T12:00:00Z',
  });
  jest.useRealTimers();
});
