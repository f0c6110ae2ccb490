import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appAuthActions } from '@/hmt/core/auth/appAuth';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { answer, findToast, goBack, press, runRowAction, settle } from '@/hmt/groups/openGroups.fake';
import { openModule } from '@/hmt/stacks/openModule.fake';
import { PublicNeeds } from '@/hmt/stacks/PublicNeeds';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { takeEarliestItems } from '@/server/hmt/needs/publicNeeds';
import { needsOf } from '@/server/hmt/needs/state';
import { personNamed } from '@/server/hmt/people/state';
import { selectedItemsSelectors } from './publicNeedsState';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const mockRenderedTexts: unknown[] = [];
jest.mock('@/hmt/kit/primitives/KitText', () => {
  const { createElement } = jest.requireActual('react');
  const actual = jest.requireActual('@/hmt/kit/primitives/KitText');
  return {
    ...actual,
    KitText(props: { children: unknown }) {
      mockRenderedTexts.push(props.children);
      return createElement(actual.KitText, props);
    },
  };
});

beforeEach(() => {
  // A Monday.
  jest.useFakeTimers({ now: new Date('2026-03-02T10:00:00') });
  fakeAlert.reset();
});
afterEach(() => jest.useRealTimers());

const instance: ModuleInstance = {
  isBackEnabled: false,
  moduleName: 'Somebody needs a hand',
  renderProfileButton: () => null,
};
const NeedsScreen = () => <PublicNeeds {...instance} />;

async function openPublicNeeds(as?: string, prepare?: () => void, Screen = NeedsScreen) {
  const opened = await openModule(Screen, { as, now: new Date(), prepare });
  await settle();
  const church = await opened.server.openChurch();
  const takenBy = (name: string) =>
    [...needsOf(church).items]
      .filter(({ assigneeId }) => assigneeId === personNamed(church, name).id)
      .map(item => item.name);
  return { ...opened, church, takenBy };
}

const selectSoups = async () => {
  await press(/Soup for Saturday Kitchen/);
  for (const soup of [/Vegetable soup/, /Fish chowder/, /Pea soup/]) await press(soup);
};

test('a visitor selects items, reviews them and is asked to sign in, and the items stay', async () => {
  const { host, store } = await openPublicNeeds();
  screen.getByText('0 ITEMS SELECTED');
  expect(screen.getByRole('button', { name: 'REVIEW ITEMS' })).toBeDisabled();
  expect(fakeHttp.asked.filter(({ url }) => /individuals/.test(url))).toEqual([]);
  await selectSoups();
  // The module around the stack shows the toast too.
  fireEvent.press(screen.getAllByRole('button', { name: 'Undo' })[0]!);
  await settle();
  screen.getByText('2 ITEMS SELECTED');
  await press('REVIEW ITEMS');
  await press('SIGN UP');
  expect(host.navigateToSignIn).toHaveBeenCalledTimes(1);
  await press('Remove Vegetable soup');
  await answer('Yes, Remove');
  screen.getByText('1 ITEM SELECTED');
  await press('Remove Fish chowder');
  await answer('Yes, Remove');
  // The list, whose cell counts anew.
  expect(await screen.findAllByText('3 items available')).toHaveLength(2);
  expect(selectedItemsSelectors.selectedIds(store.getState())).toEqual([]);
});

test('who signs up gives an e-mail address first, gets what is left, and can give it back', async () => {
  const { church, takenBy, store, server } = await openPublicNeeds('Tobias Lund');
  await selectSoups();
  await press('REVIEW ITEMS');
  takeEarliestItems(church);
  await press('SIGN UP');
  fireEvent.changeText(screen.getByPlaceholderText('Add an email...'), 'tobias@example.org');
  await settle();
  server.world.switches.hmtCalls = 'writesFail';
  await press('save');
  server.world.switches.hmtCalls = 'normal';
  await press('save');
  await screen.findByText('Thanks for helping!');
  expect(store.getState().notification.text).toBe('Vegetable soup has already been taken');
  expect(takenBy('Tobias Lund')).toEqual(['Fish chowder', 'Pea soup']);

  await press('VIEW PUBLIC NEEDS');
  await press('View My Upcoming Needs');
  await press(/Soup for Saturday Kitchen/);
  const giveBack = async (name: string) => {
    await runRowAction(name, 'Remove');
    await answer('Yes, Remove');
  };
  server.world.switches.hmtCalls = 'writesFail';
  await giveBack('Fish chowder');
  screen.getByText('Fish chowder');
  server.world.switches.hmtCalls = 'normal';
  await giveBack('Fish chowder');
  expect(takenBy('Tobias Lund')).toEqual(['Pea soup']);
  await giveBack('Pea soup');
  await screen.findByText('0 ITEMS SELECTED');
  expect(screen.queryByText('View My Upcoming Needs')).toBeNull();
});

test('an item that has gone to somebody else can’t be given back', async () => {
  // She coordinates the need, so the server lets her take items from others.
  const { church, takenBy } = await openPublicNeeds('Wanda Paul');
  await selectSoups();
  await press('REVIEW ITEMS');
  await press('SIGN UP');
  await press(/Soup for Saturday Kitchen/);
  const chowder = needsOf(church).items.filter(({ name }) => name === 'Fish chowder')[0]!;
  chowder.assigneeId = personNamed(church, 'Tobias Lund').id;
  await runRowAction('Fish chowder', 'Remove');
  await answer('Yes, Remove');
  expect(takenBy('Tobias Lund')).toEqual(['Fish chowder']);
  await findToast('You no longer have this item');
  expect(screen.queryByText('Fish chowder')).toBeNull();
  expect(takenBy('Wanda Paul')).toEqual(['Vegetable soup', 'Pea soup']);
});

test('a sign-up that fails keeps the items, and one that gets nothing returns to the list', async () => {
  const { church, server, store } = await openPublicNeeds('Hannah Marsh');
  await selectSoups();
  await press('REVIEW ITEMS');
  act(() => void store.dispatch(appAuthActions.merge({ isProfileSyncing: true })));
  await press('SIGN UP');
  await press('OK');
  act(() => void store.dispatch(appAuthActions.merge({ isProfileSyncing: false })));
  server.world.switches.hmtCalls = 'writesFail';
  await press('SIGN UP');
  expect(store.getState().notification.text).toBe('Something went wrong. Please try again.');
  screen.getByText('3 ITEMS SELECTED');

  server.world.switches.hmtCalls = 'normal';
  for (let times = 0; times < 3; times++) takeEarliestItems(church);
  await press('SIGN UP');
  expect(store.getState().notification.text).toBe(
    'Vegetable soup, Fish chowder, Pea soup have already been taken',
  );
  await screen.findByText('Somebody needs a hand');
  expect(screen.queryByText('Soup for Saturday Kitchen')).toBeNull();
});

test('a sign-up that ends late leaves the user where they are', async () => {
  const { takenBy, store } = await openPublicNeeds('Hannah Marsh');
  await selectSoups();
  await press('REVIEW ITEMS');
  const release = fakeHttp.holdReplies(/need_items/);
  await press('SIGN UP');
  await goBack();
  await act(async () => release());
  await settle();
  expect(takenBy('Hannah Marsh')).toEqual(expect.arrayContaining(['Pea soup']));
  expect(screen.queryByText('Thanks for helping!')).toBeNull();
  expect(store.getState().notification.text).toBe("You're signed up!");
});

const Tabs = createBottomTabNavigator();
const TwoTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen component={NeedsScreen} name="Needs" />
    <Tabs.Screen component={() => null} name="Talks" />
  </Tabs.Navigator>
);

test('a sign-up that ends behind another tab is confirmed when the user returns', async () => {
  await openPublicNeeds('Hannah Marsh', undefined, TwoTabs);
  await selectSoups();
  await press('REVIEW ITEMS');
  const release = fakeHttp.holdReplies(/need_items/);
  await press('SIGN UP');
  await press(/^Talks, tab/);
  await act(async () => release());
  await settle();
  expect(screen.queryByText('Thanks for helping!')).toBeNull();
  await press(/^Needs, tab/);
  screen.getByText('Thanks for helping!');
  screen.getByText('Soup for Saturday Kitchen');
});

test('after a failed load, "Retry" also brings the choice of a campus', async () => {
  let isFailing = true;
  await openPublicNeeds('Hannah Marsh', () => {
    const { answer } = fakeHttp;
    fakeHttp.answer = request =>
      isFailing && /campuses|needs/.test(request.url) ? { status: 503 } : answer(request);
  });
  expect(screen.queryByRole('button', { name: 'Harbour' })).toBeNull();
  isFailing = false;
  await press('Retry');
  await screen.findByRole('button', { name: 'Harbour' });
});

test('another campus shows its own needs, and never those of the one before', async () => {
  const { server } = await openPublicNeeds('Hannah Marsh');
  const choose = async (from: string, to: string) => {
    await press(from);
    fireEvent.press(screen.getByText(to));
    await settle();
  };
  server.world.switches.hmtCalls = 'readsFail';
  await choose('Harbour', 'Hillside');
  expect(screen.queryByText('Soup for Saturday Kitchen')).toBeNull();
  server.world.switches.hmtCalls = 'normal';
  await press('Retry');
  await screen.findByText('Work day tools');
  await choose('Hillside', 'Online');
  await screen.findByText('Nothing Here Yet');
  expect(screen.queryByText(/SELECTED/)).toBeNull();
});

test('selecting an item re-renders its row, its need’s cell and the bar, and nothing else', async () => {
  await openPublicNeeds('Hannah Marsh');
  await press(/Soup for Saturday Kitchen/);
  await press(/Vegetable soup/);
  mockRenderedTexts.length = 0;
  await press(/Fish chowder/);
  const row = ['Fish chowder', 'Added!', 'MAR', '14'];
  const cell = ['Mending Circle', 'Soup for Saturday Kitchen', '2 selected, 1 item available'];
  const toast = ['Added to Selected Items', 'Undo'];
  expect(new Set(mockRenderedTexts)).toEqual(new Set([...row, ...cell, '2 ITEMS SELECTED', ...toast]));
});
