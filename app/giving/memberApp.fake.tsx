// Test setup: the app with the church "Lighthouse", connected to the demo server, whose members can sign in.
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Feature } from '@/app/core/store/feature';
import { networkStatusChange } from '@/app/core/store/global';
import { navigationService } from '@/app/navigation/navigationService';
import { getLastCode } from '@/app/profile/identity/identityPhone';
import { setHasSeenDarkModeModal } from '@/app/profile/user';
import { connectDemoServices } from '@/app/services/demoServices';
import * as AuthActions from '@/app/services/identity/authActions';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import { startWithContent } from '@/app/storage/content/content';
import { resetUserDataMigration } from '@/app/storage/userData/initUserData';
import type { Tenant } from '@/app/tenant/record';
import { idOf } from '@/server/content/addresses';
import { publishedFile } from '@/server/content/demoChurches';
import { list, page } from '@/server/content/source';
import type { OperationRecord } from '@/server/graphql/state';

export const applicationUuid = idOf('lighthouse');
export const hannah = '202 555 0101';
/** This member is asked to agree to the terms. */
export const tobias = '202 555 0102';

export const givingPage = 'https://give.example';

const settings = { 'app.application.uuid': applicationUuid, 'app.application.giving_link': givingPage };

interface Options {
  /** All of the church's content, in place of a single page. */
  hasFullContent?: boolean;
  entitlements?: string[];
  own?: Feature;
}

/** Only `pass` moves the clock: call `jest.useRealTimers` afterwards. */
export async function openMemberApp({
  hasFullContent = false,
  entitlements = ['APP_MY_LIST', 'APP_MY_GIVING'],
  own,
}: Options = {}) {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const world = connectDemoServices();
  resetUserDataMigration();
  if (hasFullContent)
    startWithContent(publishedFile('lighthouse', '1', { now: world.now, origin: 'http://demo' })!);
  else publish([list('Talks', {}, [page('One', {})])], { profile: true, has: ['my giving'], settings });
  const organization = { key: 'lighthouse', entitlements: entitlements.map(key => ({ key })) };
  const containers = { default: () => null, dynamic: () => null };
  const app = openApp({ containers, ...own }, { organization } as Partial<Tenant>);
  app.dispatch(setHasSeenDarkModeModal());
  app.dispatch(networkStatusChange(true));
  await app.loadTabs();
  await pass();

  async function signIn(number = hannah) {
    await act(async () => {
      navigationService.navigate('SignInModal');
      app.dispatch(AuthActions.signIn({ countryCode: 'USA', number }));
    });
    await pass();
    const code = getLastCode({ store: app, world });
    await act(async () => void app.dispatch(AuthActions.confirmCode({ code })));
    await pass(1000);
  }

  /** What the server has received, the oldest first. */
  const getOperations = () =>
    (world.recorder.operations as OperationRecord[]).map(({ name, user }) => `${user}: ${name}`).reverse();
  return { ...app, world, signIn, getOperations };
}

export type MemberApp = Awaited<ReturnType<typeof openMemberApp>>;

/** Lets time pass, and what is under way go on. */
export const pass = (milliseconds = 0) =>
  act(async () => {
    await jest.advanceTimersByTimeAsync(milliseconds);
    for (let turn = 0; turn < 30; turn++) await new Promise(setImmediate);
  });

export async function press(name: string) {
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
  await pass();
}

export const openMyList = async () => {
  await act(async () => navigationService.navigate('ProfileScreen', { tabKey: 'MY_LIST' }));
  await pass(1000);
};
