// Tests both inboxes with the real store, databases and demo services.
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { Role } from 'react-native';
import { Provider } from 'react-redux';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import { networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import type { AppStore } from '@/app/core/store/state';
import { Settings } from '@/app/design/church/settings';
import { settled } from '@/app/lists/settled.fake';
import { getCategories } from '@/app/messages/categories/pushCategories';
import { messagesFeature } from '@/app/messages/feature';
import { MessageList } from '@/app/messages/inbox/MessageList';
import { MessagesContainer } from '@/app/messages/inbox/MessagesContainer';
import { forgetHistory } from '@/app/messages/inbox/messageService';
import {
  areMessagesReady,
  getBadgeCount,
  getMessages,
  loadMessagesFromUserData,
  setBadgeCount,
} from '@/app/messages/inbox/messages';
import { changeTabRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { TenantService } from '@/app/services/mobile/tenants';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import { initUserData, resetUserDataMigration } from '@/app/storage/userData/initUserData';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { getActiveTenantUuid, setActiveTenant } from '@/app/tenant/tenant';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeAppState } from '@/platform/appState/index.fake';
import { back } from '@/platform/back/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { Text } from '@/platform/ui/text';
import { publishedFile } from '@/server/content/demoChurches';
import { InboxOverlays, isInboxOverlayOpen } from './InboxOverlays';
import { useInbox } from './useInbox';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ name: 'messagesTab' }),
}));

const empty = "You currently don't have any notifications.";

let store: AppStore;
let saveEvent: jest.SpyInstance;
let openInTab: jest.SpyInstance;

function Inbox() {
  return (
    <>
      <MessageList {...useInbox(true)} header={<Text>Header</Text>} />
      <InboxOverlays />
    </>
  );
}

async function enter(keyword: string) {
  const church = await new TenantService().validateKeyword(keyword);
  store.dispatch(setActiveTenant(church));
  await forgetHistory();
  fakeKeyValue.entries.set('ACTIVE_TENANT', JSON.stringify(church));
}

async function show(inbox: ReactElement = <Inbox />) {
  render(<Provider store={store}>{inbox}</Provider>);
  await idle();
}

async function idle() {
  await waitFor(() => expect(areMessagesReady(store.getState())).toBe(true), { timeout: 20_000 });
  await settled();
}

async function press(name: string | RegExp, role: Role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await settled();
}

async function chooseInMenu(option: string) {
  await press('Notification options');
  await press(option, 'radio');
}

async function perform(action: () => unknown) {
  await act(async () => void action());
  await settled();
  await idle();
}

const getRows = () => screen.queryAllByTestId(/^message-/).map(({ props }) => props.accessibilityLabel);
/** The server answers when the returned function is called. */
function holdAnswers() {
  const { answer } = fakeHttp;
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  fakeHttp.answer = request => released.then(() => answer(request));
  return release;
}

/** Opens an inbox that has been read before, and waits for the phone, but not for the server. */
async function showAgain(inbox: ReactElement) {
  screen.unmount();
  const release = holdAnswers();
  render(<Provider store={store}>{inbox}</Provider>);
  await settled();
  return release;
}

const countUnread = () => getRows().filter(label => label.startsWith('Unread')).length;
const getEvents = () => saveEvent.mock.calls.map(([{ event }]) => event);
const failReads = () => jest.spyOn(MessageDao.prototype, 'getMessagesByType').mockResolvedValue(undefined);

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  saveEvent = jest.spyOn(Analytics, 'saveEvent').mockImplementation();
  openInTab = jest.spyOn(navigationService, 'open').mockImplementation();
  startWithContent(publishedFile('grace', '1', { now: new Date() })!);
  resetUserDataMigration();
  await initUserData();
  for (const fake of [fakeKeyValue, fakeAppState, fakeAlert]) fake.reset();
  fakeKeyValue.entries.set('DEVICE_UUID', 'phone-1');
  connectDemoServices(new Date(2026, 2, 11, 10));
  const slices = features.map(feature =>
    feature === messagesFeature ? feature : { slices: feature.slices },
  );
  store = createAppStore(slices, thunkServices);
  store.dispatch(networkStatusChange(true));
  store.dispatch(changeTabRoute('messagesTab'));
  await enter('grace');
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => fakeSqlite.restart());

describe('in the profile', () => {
  test('messages are listed with dots and dates, also offline, and a double press opens one once', async () => {
    store.dispatch(setBadgeCount(3));
    await show();
    expect(getRows().slice(0, 2)).toEqual([
      'Unread, The freight lift is resting, Stairs only this Sunday, Mar 06',
      'Unread, Which coffee shall Raymond order?, Mar 04, Survey',
    ]);
    expect(getBadgeCount(store.getState())).toBe(0);

    const row = screen.getByRole('button', { name: /green hat/ });
    await perform(() => [fireEvent.press(row), fireEvent.press(row)]);
    expect(openInTab.mock.calls).toMatchObject([
      ['messagesTab', { uuid: 'grace-message-3', type: 'message', name: '', position: 0 }],
    ]);

    await press('Notification options');
    screen.unmount();
    expect(isInboxOverlayOpen(store.getState())).toBe(false);
    store.dispatch(networkStatusChange(false));
    fakeHttp.asked = [];
    await show();
    expect([getRows().length, countUnread(), fakeHttp.asked]).toEqual([5, 4, []]);
  });

  test('stored messages are there before the server answers, and each opens at its press', async () => {
    await show();
    const release = await showAgain(<Inbox />);
    expect([getRows().length, screen.queryByRole('progressbar')]).toEqual([5, null]);
    expect(screen.getByRole('button', { name: 'Notification options' })).toBeDisabled();

    const now = Date.now();
    for (const [index, name] of [/green hat/, /freight lift/].entries()) {
      jest.spyOn(Date, 'now').mockReturnValue(now + index * 600);
      await press(name);
      expect(openInTab).toHaveBeenCalledTimes(index + 1);
    }
    expect(countUnread()).toBe(3);
    await perform(release);
    expect(screen.getByRole('button', { name: 'Notification options' })).toBeEnabled();
  });

  test('"Mark all as read" shows what the database has', async () => {
    await show();
    jest.spyOn(MessageDao.prototype, 'markMessagesAsRead').mockResolvedValueOnce(undefined);
    await chooseInMenu('Mark all as read');
    expect(countUnread()).toBe(5);
    saveEvent.mockClear();
    await chooseInMenu('Mark all as read');
    expect([getRows().length, countUnread()]).toEqual([5, 0]);
    expect(getEvents()).toEqual(['messages.mark_all_as_read.started', 'messages.mark_all_as_read.fulfilled']);
  });

  test('"Delete all" asks first, lasts, and leaves another church its messages', async () => {
    await show();
    screen.unmount();
    await enter('lighthouse');
    expect(getMessages(store.getState())).toEqual([]);
    await show();
    await chooseInMenu('Delete all');
    await press('Cancel');
    expect(getMessages(store.getState())).toHaveLength(45);
    await chooseInMenu('Delete all');
    await perform(() => expect(back.press()).toBe(true));
    expect(screen.queryByText('Delete all notifications?')).toBeNull();
    await chooseInMenu('Delete all');
    await press('Delete all');
    screen.unmount();
    await forgetHistory();
    await show();
    expect(screen.getByText(empty)).toBeTruthy();

    screen.unmount();
    await enter('grace');
    await show();
    expect(getRows()).toHaveLength(5);
  });

  test("a load that ends while the church changes doesn't bring back the former rows", async () => {
    await show();
    await perform(() => {
      store.dispatch(loadMessagesFromUserData());
      store.dispatch(setActiveTenant({ tenantId: 'another' } as never));
    });
    expect(getRows()).toEqual([]);
  });

  test('a failed read is not an empty inbox, and can be repeated', async () => {
    const reads = failReads();
    await show();
    expect([screen.queryByText(empty), Boolean(screen.queryByText('Header'))]).toEqual([null, true]);
    reads.mockRestore();
    await press('Try again');
    expect(getRows()).toHaveLength(5);
  });

  test.each([true, false])('a history that never came is not an empty inbox: online %s', async isOnline => {
    jest.spyOn(console, 'warn').mockImplementation();
    const { answer } = fakeHttp;
    fakeHttp.answer = () => ({ status: 500 });
    store.dispatch(networkStatusChange(isOnline));
    await show();
    expect(screen.queryByText(empty)).toBeNull();
    fakeHttp.answer = answer;
    store.dispatch(networkStatusChange(true));
    await press('Try again');
    await idle();
    expect(getRows()).toHaveLength(5);
  });

  test('"Done" in the category sheet tells the server and reloads the list', async () => {
    await show();
    const { uuid } = getCategories(store.getState()).find(({ name }) => name === 'Parents')!;
    const channel = {
      uuid: 'push',
      message: 'pram',
      type: 'push',
      scheduled_at: 'no date',
      data: { push_categories: [uuid] },
    };
    const message = { uuid: 'pram', title: 'Prams', deleted: 0, channels: [channel] };
    await new MessageDao().batchSave([message], getActiveTenantUuid(store.getState()));
    await perform(() => store.dispatch(loadMessagesFromUserData()));
    expect(getRows()).toContain('Unread, Prams');

    await press('Notification categories');
    await press('Parents', 'checkbox');
    await press('Done');
    expect(getRows()).toHaveLength(5);
    expect(JSON.parse(fakeHttp.asked.at(-1)!.body!).push_categories).toEqual([uuid]);
  });

  test('the refreshed design has text buttons while there are messages', async () => {
    jest.spyOn(featureFlags, 'APP_UI_REFRESH').mockReturnValue(true);
    await show();
    await press('Delete all');
    await perform(() => fakeAlert.press('Cancel'));
    await press('Mark all as read');
    expect([getRows().length, countUnread()]).toEqual([5, 0]);
    await press('Delete all');
    await perform(() => fakeAlert.press('Delete All'));
    expect(screen.getByText(empty.slice(0, -1))).toBeTruthy();
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe('as a tab', () => {
  const open = jest.fn();
  const showTab = async () => {
    await show(<MessagesContainer open={open} settings={new Settings()} />);
    await screen.findByRole('button', { name: /green hat/ });
  };

  test('a row opens with its position and loses its dot', async () => {
    await showTab();
    await press(/green hat/);
    expect(open.mock.calls).toMatchObject([[{ uuid: 'grace-message-3', type: 'message', position: 3 }]]);
    expect(getRows()[2]).toBe('Found: one green hat');
  });

  test('stored messages are there before the server answers', async () => {
    await showTab();
    const release = await showAgain(<MessagesContainer open={open} settings={new Settings()} />);
    expect([getRows().length, screen.queryByRole('progressbar')]).toEqual([5, null]);
    await perform(release);
  });

  test('returning to the tab or to the app requests messages, and failures leave the rows', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    await showTab();
    fakeHttp.asked = [];
    fakeHttp.answer = () => ({ status: 500 });
    failReads();
    await perform(() => store.dispatch(changeTabRoute('home')));
    expect(fakeHttp.asked).toHaveLength(0);
    await perform(() => store.dispatch(changeTabRoute('messagesTab')));
    await perform(() => [fakeAppState.change('background'), fakeAppState.change('active')]);
    expect([fakeHttp.asked.length, getRows().length]).toEqual([2, 5]);
  });
});
