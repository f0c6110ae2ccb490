// Sagas that replace the profile picture or the cover photo: pick, crop and upload.
import { all, call, put, type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import type { RoutineAction } from '@/app/core/routines/routine';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { DROPDOWN_ALERT_TYPE, openDropDownAlert } from '@/app/core/store/global';
import { isDarkMode } from '@/app/design/theme/themeSlice';
import { Colors } from '@/app/design/tokens/colors';
import { prepareProfileRequest, whileSameIdentity } from '@/app/profile/api/profileRequest';
import { ProfilePictureErrorMessages } from '@/app/profile/names';
import { setCroppingInProgress } from '@/app/profile/profile';
import { getIdentityKey } from '@/app/services/identity/auth';
import { permissionRefusal } from '@/platform/imagePicker/types';
import { avatarUpload, type UploadOptions, wallpaperUpload } from './uploadOptions';

export function* uploadSaga(): SagaGenerator<void> {
  yield* all([call(watchUpload, avatarUpload), call(watchUpload, wallpaperUpload)]);
}

/**
 * Called once for each kind of picture. The sagas that depend on the kind are nested here to share
 * `options`; the one for the end of a run needs only the action.
 */
function* watchUpload(options: UploadOptions): SagaGenerator<void> {
  const { routine } = options;
  yield* all([
    watchRoutine({ routine, saga: uploadImageSaga }),
    takeLatest(routine.FAILURE, uploadFailureSaga),
    takeLatest(routine.FULFILL, uploadFulfillSaga),
  ]);

  function* uploadImageSaga(): SagaGenerator<void> {
    // Read once at the start, so both events of a run carry the same key.
    const attributes = { IdentityKey: yield* select(getIdentityKey) };
    Analytics.saveEvent({ event: `${options.event}.started`, attributes });
    yield* put(setCroppingInProgress(true));
    const path = yield* whileSameIdentity(pickAndUploadImageSaga(options));
    // Without a path nothing was uploaded: the cached picture stays and no finished event is sent.
    if (!path) return;
    yield* put(options.setCached(path));
    Analytics.saveEvent({ event: `${options.event}.finished`, attributes });
  }

  function* uploadFailureSaga({ payload }: RoutineAction<unknown>): SagaGenerator<void> {
    // `pickImageAndCrop` throws the refusal on unchanged, so comparing by identity is enough to
    // choose the message.
    const message =
      payload === permissionRefusal ? ProfilePictureErrorMessages.PERMISSION_DENIED : options.failureMessage;
    // This also removes a picture cached by an earlier upload, not just the one that failed.
    yield* put(options.removeCached());
    yield* put(openDropDownAlert(message, false, DROPDOWN_ALERT_TYPE.ERROR));
  }
}

function* uploadFulfillSaga({ meta }: RoutineAction<void>): SagaGenerator<void> {
  // The run that replaced this one is still in progress.
  if (!meta?.replaced) yield* put(setCroppingInProgress(false));
}

/** Returns the cropped file's path, or null if the user gave up. */
function* pickAndUploadImageSaga({ title, crop, getUploadUrl }: UploadOptions): SagaGenerator<string | null> {
  // Both modules are loaded when an upload first needs them, not when the sagas start.
  const [{ pickImageAndCrop }, { uploadFileToS3 }] = yield* call(() =>
    Promise.all([import('./pickImageAndCrop'), import('./uploadFileToS3')]),
  );
  const systemBlue = (yield* select(isDarkMode)) ? Colors.BlUE_DARK_IOS_SYSTEM : Colors.BlUE_LIGHT_IOS_SYSTEM;
  const tintColor = featureFlags.DARK_MODE() ? systemBlue : undefined;
  const aborter = new AbortController();
  try {
    // The cropper gets this run's signal, so the `finally` below can close it. The sheet and the
    // picker do not get it.
    const { path } = yield* call(pickImageAndCrop, { title, tintColor }, { ...crop, signal: aborter.signal });
    if (!path) return null;
    // Token and URL are fetched after the crop, so the time the user spends choosing does not use
    // up their lifetime.
    const { api, accessToken } = yield* prepareProfileRequest();
    // The pair passes `api` as `this`, which a method taken out by name would otherwise lose.
    const url = yield* call([api, api[getUploadUrl]], { accessToken });
    // The upload takes the whole aborter, not just its signal, because its time-out aborts the
    // request through it.
    yield* call(uploadFileToS3, { uri: path, url, type: 'image/jpeg', aborter });
    return path;
  } finally {
    // Closes the cropper or ends the upload of a cancelled run.
    aborter.abort();
  }
}
