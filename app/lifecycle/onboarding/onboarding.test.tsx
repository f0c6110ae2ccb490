// Tests the onboarding steps on the real screens, up to the tabs.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { networkStatusChange } from '@/app/core/store/global';
import {
  getPushCategoriesExcluded,
  setPushNotificationsPermissions,
} from '@/app/messages/categories/pushCategories';
import { navigationService } from '@/app/navigation/navigationService';
import { defaultProfile, getUserCompletedProfileOnboarding, saveProfile } from '@/app/profile/profile';
import { listId, openApp, publish } from '@/app/shell/navigators/openApp';
import { getTreeKey } from '@/app/shell/navigators/root/tree';
import { getSelectedCampusName, setCampuses } from '@/app/tenant/campus';
import { Entitlements } from '@/app/tenant/entitlements';
import type { Tenant } from '@/app/tenant/record';
import { setActiveTenant, setTenantLoadedFromDB } from '@/app/tenant/tenant';
import { fakeHttp } from '@/platform/http/index.fake';
import { idOf } from '@/server/content/addresses';
import { list, page } from '@/server/content/source';

const campuses = ['North', 'South'].map((name, position) => ({
  uuid: idOf('meadow', 'campus', name),
  name,
  description: '',
  giving_link: null,
  position,
}));

const pushCategories = [
  { uuid: 'youth', name: 'Youth', position: 0 },
  { uuid: 'news', name: 'News', position: 1, default_subscription: true },
];

const two = [page('A', {}), page('B', {})];

let held: ((reason: Error) => void)[] = [];

beforeEach(() => {
  fakeHttp.reset();
  // Nobody waits for the server.
  fakeHttp.answer = () => new Promise((_, reject) => held.push(reject));
  publish([list('Talks', {}, two), list('Only north', { campus: 'North' }, two)], {
    campuses: campuses.map(({ name }) => ({ name, description: '' })),
    notifications: { News: 'for everybody' },
    profile: true,
  });
});

afterEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  for (const end of held) end(new Error('The test is over'));
  held = [];
  await new Promise(setImmediate);
});

async function enter(church: Partial<Tenant>, isOnline = true) {
  const app = openApp();
  await act(async () => {
    app.dispatch(networkStatusChange(isOnline));
    if (!isOnline) app.dispatch(setTenantLoadedFromDB());
    app.dispatch(setActiveTenant({ tenantId: 'meadow', name: 'Meadow', ...church } as Tenant));
    app.dispatch(setCampuses(church.campuses));
    app.dispatch(setPushNotificationsPermissions('ON'));
  });
  await app.loadTabs();
  const trees = [getTreeKey(app.getState())];
  app.subscribe(() => {
    // React renders at the end of a tick.
    queueMicrotask(() => {
      const key = getTreeKey(app.getState());
      if (key !== trees.at(-1)) trees.push(key);
    });
  });
  return { ...app, trees };
}

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

test('three steps lead to the tabs of the chosen campus, which come up once', async () => {
  const app = await enter({ campuses, pushCategories });
  await screen.findByText('Welcome to Meadow');
  await press('NEXT');
  expect(screen.queryByText('Youth')).toBeNull();
  await press('North');
  await press('NEXT');
  await press('Youth');
  await press('NEXT');
  expect(getSelectedCampusName(app.getState())).toBeUndefined();
  await press('Skip for now');

  await waitFor(() => expect(getSelectedCampusName(app.getState())).toBe('North'));
  await screen.findAllByText('Only north');
  expect(app.trees).toHaveLength(2);
  expect(getPushCategoriesExcluded(app.getState())).toEqual(['youth']);
  expect(getUserCompletedProfileOnboarding(app.getState())).toBe(true);
});

test('who signs in on the way is through as soon as they are known', async () => {
  const app = await enter({ campuses });
  await screen.findByText('Welcome to Meadow');
  await press('South');
  await press('NEXT');
  await press('CREATE PROFILE / SIGN IN');
  await act(async () => void app.dispatch(saveProfile(defaultProfile)));
  expect(app.trees).toHaveLength(1);
  await act(async () => void app.dispatch(saveProfile({ ...defaultProfile, isAnonymous: false })));
  await waitFor(() => expect(getSelectedCampusName(app.getState())).toBe('South'));
  expect(app.trees).toHaveLength(2);
});

test('a sign-in that fails on the way says so at once, and not again in the tabs', async () => {
  const app = await enter({ campuses });
  await press('South');
  await press('NEXT');
  await press('CREATE PROFILE / SIGN IN');
  fireEvent.changeText(await screen.findByLabelText('Mobile number'), '202 555 0101');
  fakeHttp.answer = () => Promise.reject(new Error('No connection'));
  await press('SEND CODE');
  fireEvent.press(await screen.findByRole('button', { name: 'OK' }));
  await waitFor(() => expect(navigationService.getCurrentRoute()?.name).toBe('MobileNumber'));

  await act(async () => void app.dispatch(saveProfile({ ...defaultProfile, isAnonymous: false })));
  await screen.findAllByText('Talks');
  expect(navigationService.getCurrentRoute()?.name).toBe(listId('Talks'));
});

test.each([
  ['with', [{ key: Entitlements.MyList }], ['Bookmarks', 'Audio Downloads']],
  ['without', [], []],
])('a church %s "My List" promises only what it has', async (_, entitlements, promised) => {
  await enter({ campuses, organization: { key: 'meadow', entitlements } });
  await press('North');
  await press('NEXT');
  screen.getByText('Personalized App Settings');
  const texts = screen.queryAllByText(/^(Bookmarks|Audio Downloads)$/).map(({ props }) => props.children);
  expect(texts).toEqual(promised);
});

test('who came offline is asked for categories when the phone is online again', async () => {
  const app = await enter({ campuses }, false);
  await press('CONTINUE OFFLINE');
  await press('North');
  await press('DONE');
  await screen.findAllByText('Only north');

  const prompt = "You're back online. Tap to set your notifications.";
  expect(screen.queryByText(prompt)).toBeNull();
  await act(async () => void app.dispatch(networkStatusChange(true)));
  fireEvent.press(await screen.findByText(prompt));
  await screen.findByText('Notification categories');
  expect(screen.queryByText(prompt)).toBeNull();
});
