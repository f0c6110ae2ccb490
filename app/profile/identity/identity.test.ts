// Plays the life of a phone's identity, from the store on one side to the demo's identity service on the other.
import { fakeAnalytics } from '../../../platform/analytics/index.fake';
import { fakeHttp } from '../../../platform/http/index.fake';
import { fakePosition } from '../../../platform/position/index.fake';
import { identityRoutes } from '../../../server/identity/routes';
import { createWorld, type World } from '../../../server/world';
import { designFeature } from '../../design/feature';
import { navigationFeature } from '../../navigation/feature';
import { type NavigationTree, navigationService } from '../../navigation/navigationService';
import { servicesFeature } from '../../services/feature';
import {
  getAccessToken,
  getConfirmCodeErrorMessage,
  getIsResendDisabled,
  getRefreshToken,
  getSignInUserError,
  isNewUser,
  isUserLoggedIn,
} from '../../services/identity/auth';
import * as AuthActions from '../../services/identity/authActions';
import { getDropdownMessage, global } from '../../shell/global';
import { thunkServices } from '../../shell/services';
import { createAppStore } from '../../shell/start/store';
import type { AppStore } from '../../shell/state';
import { tenantFeature } from '../../tenant/feature';
import { profileFeature } from '../feature';
import { getUserName, isSignedIn } from '../profile';

const features = [
  { slices: { global } },
  designFeature,
  servicesFeature,
  tenantFeature,
  navigationFeature,
  profileFeature,
];

let world: World;
let store: AppStore;
/** Runs before the service answers a step; a promise holds the answer back. */
let onAnswer: (step: string) => unknown;

const stepOf = (url: string) => url.split('/').at(-1)!;
const asked = () => fakeHttp.asked.map(({ url }) => stepOf(url));
const state = () => store.getState();
const dispatch: AppStore['dispatch'] = (action: never) => store.dispatch(action);

/** Lets time pass, and what is under way go on. */
async function pass(milliseconds = 0) {
  await jest.advanceTimersByTimeAsync(milliseconds);
  for (let turn = 0; turn < 30; turn++) await new Promise(setImmediate);
}
const minutes = (count: number) => pass(count * 60_000);

const moves: string[] = [];
let screen = 'MobileNumber';
const tree = {
  isReady: () => true,
  getCurrentRoute: () => ({ name: screen }),
  resetRoot: () => moves.push('RESET'),
  dispatch({ type, payload }: { type: string; payload?: { name?: string } }) {
    moves.push(payload?.name ?? type);
    screen = payload?.name ?? screen;
  },
} as unknown as NavigationTree;

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  fakePosition.reset();
  fakeAnalytics.reset();
  fakeHttp.reset();
  onAnswer = () => undefined;
  world = createWorld('demo', new Date());
  const service = identityRoutes(() => world);
  fakeHttp.answer = async ({ url, ...request }) => {
    const answer = await service.request(new URL(url, 'http://demo').pathname, request);
    const body = await answer.text();
    await onAnswer(stepOf(url));
    return { status: answer.status, body };
  };
  moves.length = 0;
  screen = 'MobileNumber';
  navigationService.setNavigationContainer(tree);
  store = createAppStore(features, thunkServices);
});
afterEach(() => jest.useRealTimers());

const lastCode = () => (world.recorder.texts[0] as { text: string }).text.match(/\d{6}/)![0];

async function signInAs(number: string) {
  dispatch(AuthActions.signIn({ countryCode: 'USA', number }));
  await pass();
  dispatch(AuthActions.confirmCode({ code: lastCode() }));
  await pass(1000);
}

test('two wishes for an anonymous identity are one request, and its user stays a stranger', async () => {
  dispatch(AuthActions.anonSignIn());
  dispatch(AuthActions.anonSignIn());
  await pass(2000);
  expect(asked()).toEqual(['anonymous-signin']);
  expect([isUserLoggedIn(state()), isSignedIn(state())]).toEqual([true, false]);
  expect(moves).toEqual([]);
});

test('a member signs in: the code is asked for, a wrong one is refused, the right one closes the form', async () => {
  dispatch(AuthActions.anonSignIn());
  await pass(2000);
  dispatch(AuthActions.signIn({ countryCode: 'USA', number: '202 555 0101' }));
  await pass();
  expect(moves).toEqual(['SecurityCode']);

  dispatch(AuthActions.confirmCode({ code: lastCode() === '000000' ? '1' : '000000' }));
  await pass();
  expect(getConfirmCodeErrorMessage(state())).toBe("Sorry, that code doesn't match. Try again?");

  dispatch(AuthActions.confirmCode({ code: lastCode() }));
  await pass();
  expect(getUserName(state())).toBe('Hannah Marsh');
  expect(moves).toEqual(['SecurityCode', 'POP_TO_TOP', 'GO_BACK']);
  expect(state().modal.welcomeModalVisible).toBe(false);
  await pass(1000);
  expect(state().modal.welcomeModalVisible).toBe(true);
});
