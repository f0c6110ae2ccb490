/*
 * Runs the upload from the dispatched trigger to the resulting state, with fakes in place of the
 * alerts, picker, cropper, analytics and network. `setUp` signs a phone in, caches an earlier
 * avatar and returns helpers that trigger an upload and read its outcome. The fakes are shared by
 * the tests, and `setUp` resets some of them, so a test replaces a picker or cropper answer only
 * after calling it. Time moves through `pass`, which has to run before the effects of an action
 * are checked.
 */
import { pass, signInAs, startPhone } from '@/app/profile/identity/identityPhone.fake';
import { ProfilePictureErrorMessages } from '@/app/profile/names';
import {
  getAvatar,
  getCroppingInProgress,
  getWallpaper,
  setCachedAvatar,
  uploadAvatar,
  uploadWallpaper,
} from '@/app/profile/profile';
import { getIdentityKey } from '@/app/services/identity/auth';
import { signOut } from '@/app/services/identity/authActions';
import { getErrorInfo } from '@/lib/errors/chainedError';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { DeviceUtil } from '@/platform/device';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeImagePicker } from '@/platform/imagePicker/index.fake';
import { permissionRefusal } from '@/platform/imagePicker/types';
import { fakeCropper } from '@/platform/ui/cropper/index.fake';
import { createCancelledError } from '@/platform/ui/cropper/types';

const cropped = 'file:///cropped.jpg';
const earlier = 'file:///earlier.jpg';
/**
 * A promise that never settles, for a step that hangs until a time-out or a cancellation ends it.
 */
const never = () => new Promise<never>(() => {});

async function setUp(storage: typeof fakeHttp.answer = () => ({ body: '' })) {
  for (const fake of [fakeAlert, fakeImagePicker, fakeCropper]) fake.reset();
  const phone = startPhone();
  await signInAs(phone, '2025550101');
  // Read before the next line replaces it. If the new function looked up `fakeHttp.answer` itself,
  // it would call itself without end for a URL outside the storage.
  const identity = fakeHttp.answer;
  fakeHttp.answer = request => (request.url.includes('/storage/') ? storage : identity)(request);
  // Drops the requests made by the sign-in, so that the tests see those of the upload alone.
  fakeHttp.asked = [];
  const { dispatch, getState } = phone.store;
  // An earlier picture lets the tests tell one that was kept from one that was removed, which
  // reads as an empty string.
  dispatch(setCachedAvatar(earlier));
  return {
    dispatch,
    getState,
    // The first `pass` lets the saga reach the action sheet, since there is no button to press
    // before that. The second carries the run on through the picker, the cropper and the request,
    // as far as the fakes answer.
    async upload(choice = 'Choose from Library', trigger = uploadAvatar) {
      dispatch(trigger());
      await pass();
      fakeAlert.press(choice);
      await pass();
    },
    getOutcome: () => ({
      avatar: getAvatar(getState()),
      isBusy: getCroppingInProgress(getState()),
      alert: getState().global.dropDownMessage,
    }),
  };
}

const getEvents = () => fakeAnalytics.events.filter(({ event }) => event.includes('_upload.'));

// Also puts back the `os` that a test replaced on `DeviceUtil`, so it does not leak into the next
// test.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// The cover's height is its width divided by the aspect ratio, 826.67, rounded down to 826.
test.each([
  ['profile_picture', uploadAvatar, getAvatar, 'avatar', { width: 800, height: 800, hasCircleOverlay: true }],
  ['cover_photo', uploadWallpaper, getWallpaper, 'wallpaper', { width: 2000, height: 826 }],
])(
  'a %s is cropped, sent without a bearer, and shown at once',
  async (name, trigger, getImage, kind, crop) => {
    const { upload, getState, getOutcome } = await setUp();
    await upload('Take Photo', trigger);
    expect(fakeImagePicker.asked).toEqual([{ source: 'camera', camera: 'front', saveToCameraRoll: true }]);
    expect(fakeCropper.asked).toMatchObject([{ uri: 'file:///picked.jpg', quality: 0.8, ...crop }]);
    // `toEqual` compares the headers as a whole, so an added authorization header would fail here.
    expect(fakeHttp.asked.at(-1)).toEqual({
      method: 'PUT',
      url: expect.stringMatching(`/${kind}/.*signature=`),
      headers: { 'Content-Type': 'image/jpeg' },
      file: cropped,
    });
    expect(getImage(getState())).toBe(cropped);
    expect(getOutcome()).toMatchObject({ isBusy: false, alert: '' });
    const attributes = { IdentityKey: getIdentityKey(getState()) };
    expect(getEvents()).toMatchObject([
      { event: `profile.${name}_upload.started`, attributes },
      { event: `profile.${name}_upload.finished`, attributes },
    ]);
  },
);

test.each(['sheet', 'picker', 'cropper'])(
  'cancelling the %s keeps the picture uploaded before',
  async step => {
    const { upload, getState, getOutcome } = await setUp();
    if (step === 'picker') fakeImagePicker.answer = async () => undefined;
    if (step === 'cropper') fakeCropper.answer = () => Promise.reject(createCancelledError());
    // Passing undefined selects the default choice, so the other two cases get past the sheet.
    await upload(step === 'sheet' ? 'Cancel' : undefined);
    expect(getOutcome()).toEqual({ avatar: earlier, isBusy: false, alert: '' });
    expect(getState().profile.uploadAvatar.error).toBeNull();
    expect(fakeHttp.asked).toEqual([]);
    // Only the started event is sent, because a run without a path returns before the finished
    // one.
    expect(getEvents()).toHaveLength(1);
  },
);

test.each([
  ['android', ['Permission required']],
  ['ios', []],
] as const)('a refused camera on %s is explained, and is no error to report', async (os, prompts) => {
  jest.replaceProperty(DeviceUtil, 'os', os);
  const { upload, getState, getOutcome } = await setUp();
  fakeImagePicker.answer = () => Promise.reject(permissionRefusal);
  await upload('Take Photo');
  expect(getOutcome()).toMatchObject({ isBusy: false, alert: ProfilePictureErrorMessages.PERMISSION_DENIED });
  // The state holds the refusal value itself, which is not an `Error`.
  expect(getState().profile.uploadAvatar.error).not.toBeInstanceOf(Error);
  expect(fakeAlert.shown.map(({ title }) => title)).toEqual(prompts);
});

const refusal = `<?xml version="1.0"?>
<Error><Code>AccessDenied</Code><Message>Old &amp; expired</Message><RequestId>r1</RequestId></Error>`;

// Each row gives the storage's answer, then the message and the details expected of the stored
// error. The XML row shows that `&amp;` is decoded, and the one without an `Error` element that
// the message is then empty. In the last row the rejection quotes the whole signed URL, which must
// come out as `[URL]`.
test.each<[string, typeof fakeHttp.answer, string, object]>([
  [
    'refuses',
    () => ({ status: 403, body: refusal }),
    'Old & expired',
    { statusCode: 403, code: 'AccessDenied', requestId: 'r1' },
  ],
  ['sends no XML', () => ({ status: 502, body: 'Bad gateway <' }), '', { statusCode: 502 }],
  ['hangs', never, 'The upload timed out after 60 s', {}],
  [
    'is unreachable',
    ({ url }) => Promise.reject(new Error(`No route to ${url}`)),
    'The upload could not be sent: No route to [URL]',
    {},
  ],
])('the upload fails when the storage %s', async (_, storage, message, info) => {
  const { upload, getState, getOutcome } = await setUp(storage);
  await upload();
  // Reaches the limit of 60 s, which only the hanging request needs; the other rows have failed by
  // then.
  await pass(60_000);
  // The avatar is empty, not the earlier one, because a failure removes the cached picture.
  expect(getOutcome()).toEqual({
    avatar: '',
    isBusy: false,
    alert: ProfilePictureErrorMessages.AVATAR_FAILED,
  });
  const { error } = getState().profile.uploadAvatar;
  expect(error).toHaveProperty('message', message);
  // An error may carry no details, and the empty object then still matches a row that expects
  // none.
  expect(getErrorInfo(error) ?? {}).toMatchObject(info);
});

test('signing out ends the upload, and its picture is never shown', async () => {
  const { upload, dispatch, getOutcome } = await setUp(never);
  await upload();
  expect(getOutcome().isBusy).toBe(true);
  dispatch(signOut());
  await pass(1000);
  // The cancelled run aborts its signal on the way out, which ends the request that was still
  // open.
  expect(fakeHttp.aborted).toBe(1);
  expect(getOutcome()).toEqual({ avatar: '', isBusy: false, alert: "You're now signed out" });
});

test('a second trigger closes the first cropper, and stays in progress', async () => {
  const { upload, getOutcome } = await setUp();
  fakeCropper.answer = never;
  await upload();
  await upload();
  // The first run's signal is aborted when the second replaces it. The replaced run must not clear
  // the progress flag, which now belongs to the second.
  expect(fakeCropper.asked.map(({ signal }) => signal?.aborted)).toEqual([true, false]);
  expect(getOutcome().isBusy).toBe(true);
});
