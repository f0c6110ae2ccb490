// Tests the profile editor on its real screens, against the demo identity service.
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { networkStatusChange } from '@/app/core/store/global';
import { navigationService } from '@/app/navigation/navigationService';
import { hold, type IdentityPhone, pass, signInAs, startPhone } from '@/app/profile/identity/identityPhone';
import { getProfile, loadProfile, setCroppingInProgress } from '@/app/profile/profile';
import { back } from '@/platform/back/index.fake';
import { DeviceUtil } from '@/platform/device';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeDateDialog } from '@/platform/ui/datePicker/index.fake';
import { ProfileEditMainNavigator } from './ProfileEditMainNavigator';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const Stack = createStackNavigator();
const Empty = () => null;
const saved = 'Your details have been updated.';

let phone: IdentityPhone;
beforeEach(async () => {
  fakeDateDialog.reset();
  jest.replaceProperty(DeviceUtil, 'os', 'android');
  phone = startPhone();
  await signInAs(phone, '202 555 0101');
  phone.store.dispatch(networkStatusChange(true));
  render(
    <Provider store={phone.store}>
      <NavigationContainer ref={navigationService.setNavigationContainer}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Tabs" component={Empty} />
          <Stack.Screen name="ProfileEdit" component={ProfileEditMainNavigator} />
          <Stack.Screen name="VerifyEmailModal" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await openEditor();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** Does something, and lets the service answer and the screens move. */
async function go(what: () => unknown) {
  await act(async () => void what());
  await act(() => pass(600));
}
const openEditor = () => go(() => navigationService.navigate('ProfileEdit'));
const getButtons = (name: string | RegExp) => screen.getAllByRole('button', { name });
const press = (name: string | RegExp) => go(() => fireEvent.press(getButtons(name)[0]!));
const write = (label: string, text: string) =>
  go(() => fireEvent.changeText(screen.getByLabelText(label), text));
const pressBackKey = () => go(back.press);
const getRoute = () => navigationService.getCurrentRoute()?.name;
const getStored = () => getProfile(phone.store.getState());

function failNextRequest() {
  const { answer } = fakeHttp;
  fakeHttp.answer = async () => {
    fakeHttp.answer = answer;
    return { status: 500, body: '{}' };
  };
}

test('asks before leaving only while the form differs from what it opened with', async () => {
  await write('FIRST NAME', 'Hanna');
  await pressBackKey();
  expect(screen.getByText('You have unsaved changes to your profile')).toBeTruthy();
  await press('Continue editing');
  expect(screen.getByDisplayValue('Hanna')).toBeTruthy();

  await write('FIRST NAME', 'Hannah');
  for (const save of getButtons('Save')) expect(save).toBeDisabled();
  await press('Close');
  expect(getRoute()).toBe('Tabs');

  await openEditor();
  await write('FIRST NAME', 'Hanna');
  await press('Close');
  await press('Discard changes');
  expect([getRoute(), getStored().firstName]).toEqual(['Tabs', 'Hannah']);
});

test('keeps the edits through a refusal, a failure and a profile load, then saves them alone and trimmed', async () => {
  await write('FIRST NAME', '  ');
  await press('Save');
  expect(screen.getByText('Please fill in your first name.')).toBeTruthy();

  await write('FIRST NAME', ' Hanna ');
  failNextRequest();
  await press('Save');
  // Saved on another device.
  for (const { record } of phone.world.identity.identities.values()) record.last_name = 'Moor';
  await go(() => phone.store.dispatch(loadProfile()));
  expect([screen.queryByText(saved), getStored().firstName]).toEqual([null, 'Hannah']);

  await press('Save');
  await press('OK');
  expect(getRoute()).toBe('Tabs');
  expect(getStored()).toMatchObject({ firstName: 'Hanna', lastName: 'Moor' });
});

test('saves an address, and returns to the unsaved name', async () => {
  await write('FIRST NAME', 'Hanna');
  await press('Mailing address');
  await write('CITY / TOWN', 'x'.repeat(4001));
  await press('Save');
  expect(screen.getByText('Please enter no more than 4000 characters')).toBeTruthy();
  await press('Reset');
  expect(screen.getByDisplayValue('Port Merrin')).toBeTruthy();
  expect(getButtons('Reset')[0]).toBeDisabled();

  await press('Country CA');
  await pressBackKey();
  expect(getRoute()).toBe('EditMailingAddress');
  await press('Country CA');
  await go(() => fireEvent.press(screen.getByRole('radio', { name: /Australia/ })));
  await write('CITY / TOWN', ' Hobart ');
  const release = hold('details');
  await press('Save');
  await pressBackKey();
  expect([getRoute(), screen.queryByText(/unsaved changes/)]).toEqual(['EditMailingAddress', null]);
  await go(release);
  await press('OK');

  expect(getRoute()).toBe('ProfileEditMain');
  expect(screen.getByDisplayValue('Hanna')).toBeTruthy();
  expect(getStored()).toMatchObject({
    firstName: 'Hannah',
    address: { line1: '14 Kirk Hill', city: 'Hobart', country: 'AUS' },
  });
});

test("saves the Android dialog's date and stays open; after a failed one, a save closes the editor", async () => {
  await press(/Birthdate/);
  expect(fakeDateDialog.opened).toMatchObject([{ value: new Date(1988, 4, 12) }]);
  expect(screen.queryByText(saved)).toBeNull();

  fakeDateDialog.answer = new Date(1990, 2, 5, 23, 30);
  await press(/Birthdate/);
  await press('OK');
  expect(screen.getByText('5 March 1990')).toBeTruthy();

  failNextRequest();
  await press(/Birthdate/);
  await write('LAST NAME', 'Moor');
  await press('Save');
  await press('OK');
  expect(getRoute()).toBe('Tabs');
});

test('has a screen for the birth date on an iPhone, which is clean again on the stored day', async () => {
  jest.replaceProperty(DeviceUtil, 'os', 'ios');
  const pick = (date: Date) => go(() => fireEvent(screen.getByLabelText('Birthdate'), 'change', date));
  await press(/Birthdate/);
  await pick(new Date(1990, 11, 31));
  await press('Back');
  expect(screen.getByText('You have unsaved changes to your birthdate')).toBeTruthy();
  await press('Continue editing');
  await pick(new Date(1988, 4, 12, 9));
  expect(getButtons('Save')[0]).toBeDisabled();

  await pick(new Date(1990, 11, 31));
  await press('Save');
  await press('OK');
  expect(screen.getByText('31 December 1990')).toBeTruthy();
});

test('can only be read offline, and not be left during an upload', async () => {
  await go(() => phone.store.dispatch(networkStatusChange(false)));
  expect(screen.getByText('Edit Profile (Offline)')).toBeTruthy();
  for (const control of [
    screen.getByLabelText('FIRST NAME'),
    ...getButtons(/Mobile number|Birthdate|Save/),
  ]) {
    expect(control).toBeDisabled();
  }
  await go(() => phone.store.dispatch(setCroppingInProgress(true)));
  await pressBackKey();
  await press('Close');
  expect(getRoute()).toBe('ProfileEditMain');
});

test('a save can’t be discarded; if a link leaves the editor meanwhile, the next visit shows no popup', async () => {
  await write('FIRST NAME', 'Hanna');
  const release = hold('details');
  await press('Save');
  await press('Close');
  await pressBackKey();
  expect([getRoute(), screen.queryByText(/^You have unsaved changes/)]).toEqual(['ProfileEditMain', null]);
  await go(() => navigationService.goBack());
  await go(release);
  await openEditor();
  expect(screen.getByDisplayValue('Hanna')).toBeTruthy();
  expect(screen.queryByText(saved)).toBeNull();
});

test('the tag follows the stored address, which can be verified once it is saved', async () => {
  await write('EMAIL ADDRESS', 'hanna@example.org');
  expect([!!screen.queryByText('Verified'), screen.queryByText('Verify email?')]).toEqual([true, null]);
  await press('Save');
  await press('OK');
  await openEditor();
  expect(screen.getByText('Unverified')).toBeTruthy();
  await press('Verify email?');
  expect(navigationService.getCurrentRoute()).toMatchObject({
    name: 'VerifyEmailModal',
    params: { source: 'ProfileEdit', shouldShowChangeEmailButton: false },
  });
});
