import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Component, type ReactNode } from 'react';
import '@/hmt/stacks/slices';
import { AppAuthErrorType, type AppAuthState, appAuthActions } from '@/hmt/core/auth/appAuth';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { defaultTheme, ThemeContext } from '@/hmt/core/host/theme';
import { type AppConfigState, appConfigActions } from '@/hmt/core/store/appConfig';
import { getDefaultStore } from '@/hmt/core/store/defaultStore';
import { resetAppState } from '@/hmt/core/store/reset';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ChainedError, getErrorInfo } from '@/lib/errors/chainedError';
import { ModuleErrorBoundary } from './ModuleErrorBoundary';
import { ModuleShell } from './ModuleShell';
import { SignInRequiredView } from './SignInRequiredView';

const Stack = createStackNavigator<ParamListBase>();

/**
 * Renders a view as the only screen of a stack, with the given sign-in state and configuration.
 * The state is merged before rendering, so the first render already sees it.
 */
async function show(view: ReactNode, auth: Partial<AppAuthState>, config: Partial<AppConfigState> = {}) {
  const store = getDefaultStore();
  // The default store outlives a single test, so what the one before it merged has to go first.
  store.dispatch(resetAppState());
  store.dispatch(appAuthActions.merge(auth));
  store.dispatch(appConfigActions.merge(config));
  render(
    <ThemeContext value={defaultTheme}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Host">{() => view}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </ThemeContext>,
  );
  // Lets updates from promises that are already pending finish before the test looks at the
  // screen.
  await act(async () => {});
}

const instance = { isBackEnabled: false, moduleName: 'Groups', renderProfileButton: () => null };
const tokens = { accessToken: 'token', refreshToken: '' };
/**
 * `as const` keeps the status a literal; as a plain string it wouldn't fit the type of the sign-in
 * state.
 */
const failure = (type: string) => ({ status: 'FAILURE', error: { type, message: 'No.' } }) as const;
const denied = 'You currently don’t have access to Groups.';

/**
 * The views pass these labels in mixed or lower case, but the buttons show them in capitals, and a
 * search by string is case-sensitive.
 */
const retry = 'TRY AGAIN';
const why = 'LEARN WHY';

// Each row has a sign-in state, a configuration and everything that may be visible. Running again
// with a token keeps the screens, whereas success without one counts as a failure that can be
// retried.
test.each<[string, Partial<AppAuthState>, Partial<AppConfigState>, string[]]>([
  ['sign-in runs', { status: 'LOADING' }, {}, ['spinner']],
  ['it runs again', { status: 'REFRESHING' }, { tokens }, ['screens']],
  ['it has succeeded', { status: 'SUCCESS' }, { tokens }, ['screens']],
  ['it has brought no token', { status: 'SUCCESS' }, {}, [retry, why]],
  ['the profile is denied', failure(AppAuthErrorType.ProfileDenied), { tokens }, [denied]],
  ['the church is inactive', failure(AppAuthErrorType.OrgSyncInactive), { tokens }, [why]],
  ['the profile never syncs', failure(AppAuthErrorType.ProfileSyncTimedOut), { tokens }, [retry, why]],
])('while or after %s', async (_, auth, config, shown) => {
  const screens = <KitText>screens</KitText>;
  // The prop after the spread wins over the `false` in `instance`, so the views of the shell get a
  // back button to look for.
  const shell = (
    <ModuleShell {...instance} isBackEnabled>
      {screens}
    </ModuleShell>
  );
  await show(shell, auth, config);
  const texts = ['screens', retry, why, denied];
  const spinner = screen.queryByLabelText('Loading') ? ['spinner'] : [];
  // Comparing the whole list also proves that nothing else from it is shown. The expected texts
  // must follow the order of `texts`.
  expect([...spinner, ...texts.filter(text => screen.queryByText(text))]).toEqual(shown);
  // The screens have headers of their own.
  expect(screen.queryAllByRole('button', { name: 'Back' })).toHaveLength(shown.includes('screens') ? 0 : 1);
});

// There is no token either, so this covers both things the flag passes over.
test('a stack that ignores the loading state shows its screens while sign-in runs', async () => {
  const shell = (
    <ModuleShell {...instance} ignoreLoadingState>
      <KitText>screens</KitText>
    </ModuleShell>
  );
  await show(shell, { status: 'LOADING' });
  expect(screen.getByText('screens')).toBeTruthy();
});

/**
 * Without `ignoreLoadingState` the shell would show its own failure view, as these tests set no
 * token, and the view for members would never be reached.
 */
const signedInOnly = (
  <ModuleShell {...instance} ignoreLoadingState>
    <SignInRequiredView text="To see this, you must have a profile.">
      <KitText>screens</KitText>
    </SignInRequiredView>
  </ModuleShell>
);

// The number is the current user's id, where 0 stands for nobody. The last row has an id as well,
// and still the syncing message takes precedence over the screens.
test.each<[string, Partial<AppAuthState>, number, string]>([
  ['a visitor', { status: 'SUCCESS' }, 0, 'To see this, you must have a profile.'],
  ['a member', { status: 'SUCCESS' }, 7, 'screens'],
  ['a member whose profile is syncing', { status: 'REFRESHING', isProfileSyncing: true }, 7, 'One moment...'],
])('%s sees their side of a screen for members', async (_, auth, currentUserId, text) => {
  await show(signedInOnly, auth, { currentUserId });
  expect(screen.getByText(text)).toBeTruthy();
});

test('a visitor can sign in from there', async () => {
  // The view looks the function up on `AppConfig` only when the button is pressed, so the mock is
  // what it calls.
  AppConfig.navigateToSignIn = jest.fn();
  await show(signedInOnly, { status: 'SUCCESS' });
  fireEvent.press(screen.getByText('SIGN IN TO ACCESS GROUPS'));
  expect(AppConfig.navigateToSignIn).toHaveBeenCalled();
});

/**
 * Plays the host's error boundary: it hands the error to the test and renders nothing from then
 * on, so the broken child isn't tried again.
 */
class HostBoundary extends Component<{ children: ReactNode; onError(error: unknown): void }> {
  override state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  override componentDidCatch = (error: unknown) => this.props.onError(error);
  override render = () => !this.state.hasFailed && this.props.children;
}

/**
 * Throws while rendering, since error boundaries don't catch what event handlers throw.
 */
function Broken({ error }: { error: Error }): never {
  throw error;
}

// Both boundaries wrap the error in turn. In the first row the inner one adds the module 'events'
// and the outer one only the area, as a module already named is kept. In the second row the
// error's own 'calendar' beats both, and its day is merged with the area.
test.each<[string, Error, string, object]>([
  ['an error', new Error('No list'), 'No list', { module: 'events', errorUIValues: { area: 'Groups' } }],
  [
    'an error with facts of its own',
    new ChainedError({ info: { module: 'calendar', errorUIValues: { day: 3 } } }, 'No day'),
    '',
    { module: 'calendar', errorUIValues: { area: 'Groups', day: 3 } },
  ],
])('the host learns in which module %s was thrown', (_, cause, message, info) => {
  // React logs errors that a boundary catches, which would clutter the test output.
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const onError = jest.fn();
  render(
    <HostBoundary onError={onError}>
      <ModuleErrorBoundary area="Groups" module="groups">
        <ModuleErrorBoundary module="events">
          <Broken error={cause} />
        </ModuleErrorBoundary>
      </ModuleErrorBoundary>
    </HostBoundary>,
  );
  consoleError.mockRestore();
  const [error] = onError.mock.calls[0];
  expect(getErrorInfo(error)).toEqual(info);
  // The host gets the outer wrapper, whose cause is the inner one, whose cause is the thrown
  // error. The inner wrapper repeats the message of a plain error, but stays empty for a
  // `ChainedError`.
  expect(error.cause).toMatchObject({ cause, message });
});
