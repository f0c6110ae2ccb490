// Tests the deletion of a profile in the whole app, against the demo identity service.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { navigationService } from '@/app/navigation/navigationService';
import { clearProfile, saveProfile } from '@/app/profile/profile';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { saveCredentials } from '@/app/services/identity/authActions';
import { readClaims } from '@/app/services/identity/claims';
import { mapIdentityToProfile } from '@/app/services/identity/mappers';
import { listId, openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { list, page } from '@/server/content/source';
import { findByNumber } from '@/server/identity/state';
import { issueTokens } from '@/server/identity/tokens';

/**
 * Stands in the confirmation, so its absence tells that the confirmation has closed.
 */
const question = 'Are you sure you want to delete your profile?';
/**
 * `findByRole` waits for the button to appear, which spares the test a separate wait after each
 * navigation. The async `act` also lets promises that the press started settle before the next
 * step.
 */
const press = async (name: string) => {
  const button = await screen.findByRole('button', { name });
  await act(async () => fireEvent.press(button));
};
/**
 * Has to poll, because the confirmation closes only once the loading flag in the store has gone
 * back to false.
 */
const expectNoQuestion = () => waitFor(() => expect(screen.queryByText(question)).toBeNull());

test('a failure closes the confirmation and keeps the profile; the next attempt deletes it and leads to the first tab', async () => {
  const { identity } = connectDemoServices();
  const number = { country_code: 'USA', number: '202 555 0101' } as const;
  const hannah = findByNumber(identity, number)!;
  const pages = [page('One', {}), page('Two', {})];
  publish([list('Talks', {}, pages), list('About', {}, pages)], { profile: true });
  const app = openApp({ containers: { default: () => null } });
  // Signs Hannah in without going through the screens: tokens from the demo service and her mapped
  // profile are put straight into the store.
  const { access_token: accessToken, refresh_token: refreshToken } = issueTokens(identity, hannah, 600);
  act(() => {
    app.dispatch(saveCredentials({ tokens: { accessToken, refreshToken }, claims: readClaims(accessToken) }));
    app.dispatch(saveProfile(mapIdentityToProfile(hannah.record)));
  });
  await app.loadTabs();
  // Starts from the second tab, so that ending on "Talks" shows that the deletion itself led
  // there.
  await act(async () => navigationService.navigateToTab(listId('About')));
  await act(async () => navigationService.navigate('SettingsScreen'));

  await press('Delete profile');
  await screen.findByText('Hannah, we’re sorry to see you go');
  await press('CONTINUE TO PROFILE DELETION');
  // Cancelling closes the confirmation too, and accounts for the single "Cancel" among the
  // reported answers at the end.
  await press('Cancel');
  await expectNoQuestion();

  // Keeps the demo service's own answer, which is put back for the attempt that should succeed.
  const { answer } = fakeHttp;
  // One request that fails outright, and three replies with status 200 that still mean failure: an
  // error, an unsatisfied challenge, and a page that isn't JSON. The HTTP status alone therefore
  // must not count as success.
  const failures: (typeof answer)[] = [
    () => Promise.reject(new Error('No connection')),
    () => ({ status: 200, body: { status: 'ERROR', challenge_errors: [{ error: 'CLOSE_PROFILE_ERROR' }] } }),
    () => ({ status: 200, body: { status: 'UNSATISFIED_CHALLENGE' } }),
    () => ({ status: 200, body: '<html>Sign in to the network</html>' }),
  ];
  for (const failure of failures) {
    fakeHttp.answer = failure;
    await press('CONTINUE TO PROFILE DELETION');
    await press('Confirm profile deletion');
    // Each failure has to bring up the error popup and close the confirmation. Pressing OK then
    // leads back to the deletion screen, where the next round begins.
    await waitFor(() => expect(navigationService.getCurrentRoute()?.name).toBe('ErrorModal'));
    await expectNoQuestion();
    await press('OK');
    // The record is still with the service and the user is still signed in, so a failed attempt
    // has changed nothing on either side.
    expect([findByNumber(identity, number), isSignedIn(app.getState())]).toEqual([hannah, true]);
  }

  // Signed out by the service, the user has no profile to delete.
  const { details } = app.getState().profile;
  // Clearing the profile while the deletion screen is open must lead back to the settings.
  // `details` was read before this, so that the same profile can be saved again for the last
  // attempt.
  act(() => void app.dispatch(clearProfile()));
  await waitFor(() => expect(navigationService.getCurrentRoute()?.name).toBe('SettingsScreen'));
  act(() => void app.dispatch(saveProfile(details.data)));
  await press('Delete profile');

  fakeHttp.answer = answer;
  await press('CONTINUE TO PROFILE DELETION');
  await press('Confirm profile deletion');
  await screen.findByText('Your profile has been successfully deleted');
  // The deletion has reached the service's state, and not just the app's store.
  expect(findByNumber(identity, number)).toBeUndefined();
  expect(navigationService.getCurrentRoute()?.name).toBe(listId('Talks'));
  const answers = fakeAnalytics.events.filter(({ event }) => event === 'ConfirmCloseProfile');
  // One cancel, four confirmations that failed and one that succeeded make six events, in the
  // order of the presses.
  expect(answers.map(it => it.attributes?.Type)).toEqual([
    'Cancel',
    'Confirm',
    'Confirm',
    'Confirm',
    'Confirm',
    'Confirm',
  ]);
});
