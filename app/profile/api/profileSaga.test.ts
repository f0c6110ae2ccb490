// Tests the profile's requests with the real store, against the demo identity service.
import { getDropdownMessage } from '@/app/core/store/global';
import { navigationService } from '@/app/navigation/navigationService';
import {
  getAsked,
  getLastCode,
  goOffline,
  hold,
  type IdentityPhone,
  pass,
  signInAs,
  startPhone,
} from '@/app/profile/identity/identityPhone';
import { getOpenScreens } from '@/app/profile/identity/navigationTree';
import * as Profile from '@/app/profile/profile';
import { signOut } from '@/app/services/identity/authActions';
import { fakeHttp } from '@/platform/http/index.fake';
import { ProfileApi } from './ProfileApi';

let phone: IdentityPhone;
const getState = () => phone.store.getState();
const getProfile = () => Profile.getProfile(getState());
const getLastBody = () => JSON.parse(fakeHttp.asked.at(-1)!.body as string);

async function run(action: { type: string }) {
  phone.store.dispatch(action);
  await pass();
}

/** Answers the next requests in place of the service. */
function answerWith(status: number, body: string, times = Number.POSITIVE_INFINITY) {
  const service = fakeHttp.answer;
  let left = times;
  fakeHttp.answer = async request => (left-- > 0 ? { status, body } : service(request));
}

const findMember = (firstName: string) =>
  [...phone.world.identity.identities.values()].find(({ record }) => record.first_name === firstName)!;

beforeEach(async () => {
  phone = startPhone();
  await signInAs(phone, '202 555 0101');
});
afterEach(() => jest.useRealTimers());

describe('an update', () => {
  test('changes only the given fields', async () => {
    const before = getProfile();
    await run(
      Profile.updateProfile({
        firstName: undefined,
        address: { city: 'Halifax' },
        birthDate: { year: null },
      }),
    );
    expect(getProfile()).toEqual({
      ...before,
      address: { ...before.address, city: 'Halifax' },
      birthDate: { day: 12, month: 'MAY', year: null },
      updatedAt: expect.any(Date),
    });
    expect(getState().modal.profileEditSuccessModalVisible).toBe(true);

    await run(Profile.updateProfile({ birthDate: { day: null } }));
    expect(getLastBody()).not.toHaveProperty('birthday');
  });

  test('keeps what another device has changed since the profile was loaded', async () => {
    const { address } = getProfile();
    const { record } = findMember('Hannah');
    Object.assign(record, { last_name: 'Moor', address: { ...record.address, line_1: '3 Quay Street' } });
    await run(Profile.updateProfile({ firstName: 'Hanna', address: { city: 'Halifax' } }));
    expect(record).toMatchObject({ first_name: 'Hanna', last_name: 'Moor' });
    expect(getProfile()).toMatchObject({
      firstName: 'Hanna',
      lastName: 'Moor',
      address: { ...address, line1: '3 Quay Street', city: 'Halifax' },
    });
  });

  test.each([
    [500, '{}'],
    [200, '<html>Log in to this Wi-Fi</html>'],
    [200, ''],
    [200, 'null'],
  ])('fails with status %i and the body "%s"', async (status, body) => {
    const before = getProfile();
    answerWith(status, body);
    await run(Profile.updateProfile({ firstName: 'Hanna' }));
    expect(getProfile()).toBe(before);
    expect(Profile.getUpdateProfileError(getState())).toBeInstanceOf(Error);
    expect(getState().modal.profileEditSuccessModalVisible).toBe(false);
  });

  test('is not undone by a slow load that began before it', async () => {
    const release = hold('details');
    await run(Profile.loadProfile());
    hold('nothing else');
    await run(Profile.updateProfile({ firstName: 'Hanna' }));
    release();
    await pass();
    expect([getProfile().firstName, Profile.getIsLoadProfileLoading(getState())]).toEqual(['Hanna', false]);
  });
});

test.each([
  [3, false],
  [4, true],
])('a load whose first %i attempts fail has an error: %s', async (failures, hasError) => {
  answerWith(500, '{}', failures);
  await run(Profile.loadProfile());
  expect(getAsked().filter(step => step === 'details')).toHaveLength(4);
  expect([!!Profile.getLoadProfileError(getState()), getProfile().firstName]).toEqual([hasError, 'Hannah']);
});

test.each([
  ['load', Profile.loadProfile()],
  ['update', Profile.updateProfile({ firstName: 'Hanna' })],
] as const)('the response to a %s is dropped after a sign-out', async (request, action) => {
  const release = hold('details');
  await run(action);
  await run(signOut());
  release();
  await pass();
  expect(Profile.getUserName(getState())).toBe('');
  expect(getState().profile[request]).toEqual({ loading: false, error: null });
  expect(getState().modal.profileEditSuccessModalVisible).toBe(false);
});

describe('a change of number', () => {
  const begin = (number: string) => run(Profile.changeNumberBegin({ countryCode: 'USA', number }));
  beforeEach(() => {
    navigationService.navigate('ProfileEdit');
    navigationService.navigate('MobileNumberEdit');
  });

  test('takes the newest code, and returns to the editor even from the help', async () => {
    await begin('202 555 0151');
    await begin('202 555 0151');
    expect(getDropdownMessage(getState())).toMatch(/^We've resent you/);

    await run(Profile.changeNumberComplete({ code: 'wrong' }));
    expect(getProfile().mobileNumber.number).toBe('202 555 0101');
    expect(getOpenScreens()).toEqual(['ProfileEdit', 'MobileNumber', 'SecurityCode']);

    navigationService.navigate('NeedHelpModal');
    await run(Profile.changeNumberComplete({ code: getLastCode(phone) }));
    expect(getProfile().mobileNumber.number).toBe('202 555 0151');
    expect(getOpenScreens()).toEqual(['ProfileEdit']);
  });

  test.each([
    ['202 555', 'Number is too short'],
    ['202 555 0102', 'Number is invalid'],
  ])('to %s says "%s"', async (number, message) => {
    await begin(number);
    expect(Profile.getChangeNumberUserError(getState())).toBe(message);
    expect(getOpenScreens()).toEqual(['ProfileEdit', 'MobileNumber']);
  });
});

test.each([
  ['is sent', () => {}, 'sent'],
  ['meets no network', goOffline, 'failed'],
  [
    'is overtaken by a sign-out',
    () => {
      hold('resend-verification-email');
      phone.store.dispatch(signOut());
    },
    'failed',
  ],
])('the caller of a resend that %s gets an answer', async (_, interfere, expected) => {
  const outcome = phone.store.dispatch(Profile.resendVerificationEmail()).then(
    () => 'sent',
    () => 'failed',
  );
  interfere();
  await pass();
  expect(await outcome).toBe(expected);
});

test.each(['"file:///etc/passwd"', '{}', '<html>'])('%s is no upload URL', async body => {
  answerWith(200, body);
  await expect(new ProfileApi().getAvatarUploadUrl({ accessToken: 'token' })).rejects.toThrow(
    'no upload URL',
  );
});
