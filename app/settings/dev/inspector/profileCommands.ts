import { put, select } from 'typed-redux-saga';
import { createRoutineWaiter } from '@/app/core/routines/routineWaiter';
import {
  getProfile,
  removeCachedAvatar,
  removeCachedWallpaper,
  saveProfile,
  uploadAvatar,
  uploadAvatarRoutine,
  uploadWallpaper,
  uploadWallpaperRoutine,
} from '@/app/profile/profile';
import { confirmCodeRoutine, signInRoutine } from '@/app/services/identity/authActions';
import { Shell } from '@/platform/shell';
import { type Command, dispatching } from './command';

/** Only the demo server knows this account and its pictures. */
const testAccount = { number: '021 555 0199', countryCode: 'NZL', code: '123456' };

const pictureUrl = (name: string) => `${Shell.mobileApiBaseUrl}/pictures/lighthouse/${name}/nat.jpg`;

const testPictures = {
  avatar: pictureUrl('nora-comeau'),
  wallpaper: pictureUrl('harbour-winter'),
};

const weekMs = 7 * 24 * 60 * 60 * 1000;

/** The profile shows the newer one of this picture and the cached upload. */
const addingPicture = (kind: 'avatar' | 'wallpaper', age: 'old' | 'new'): Command => ({
  name: `add_${age}_${kind}`,
  description: `add ${kind} ${age === 'old' ? 'older' : 'newer'} than cached ${kind}`,
  *run() {
    const profile = yield* select(getProfile);
    const picture = {
      lastProcessSucceeded: true,
      lastProcessedOn: new Date(Date.now() + (age === 'old' ? -weekMs : weekMs)),
      url: testPictures[kind],
    };
    yield* put(saveProfile({ ...profile, images: { ...profile.images, [kind]: picture } }));
    return { value: 'ok' };
  },
});

export const profileCommands: Command[] = [
  {
    name: 'sign_in',
    description: 'Sign in with existing number',
    exampleArgs: { number: testAccount.number, countryCode: testAccount.countryCode },
    *run({ number = '', countryCode = '' }) {
      yield* createRoutineWaiter(signInRoutine).triggerAndWait({ countryCode, number });
      const { code } = testAccount;
      return { value: yield* createRoutineWaiter(confirmCodeRoutine).triggerAndWait({ code }) };
    },
  },
  dispatching('upload_avatar', 'Choose picture and upload as avatar', uploadAvatar),
  dispatching('upload_wallpaper', 'Choose picture and upload as wallpaper', uploadWallpaper),
  dispatching('remove_cached_avatar', 'Remove cached avatar', removeCachedAvatar),
  dispatching('remove_cached_wallpaper', 'Remove cached wallpaper', removeCachedWallpaper),
  addingPicture('avatar', 'old'),
  addingPicture('wallpaper', 'old'),
  addingPicture('avatar', 'new'),
  addingPicture('wallpaper', 'new'),
  dispatching('upload_avatar_failure', 'trigger upload avatar failure', () => ({
    type: uploadAvatarRoutine.FAILURE,
  })),
  dispatching('upload_wallpaper_failure', 'trigger upload wallpaper failure', () => ({
    type: uploadWallpaperRoutine.FAILURE,
  })),
];
