// Tests deep links, from the URL to the screens that they open.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import type { ContainerProps } from '@/app/navigation/containerProps';
import {
  fetchDeepLinkRoutes,
  getActiveRoute,
  getActiveTabDeepRoute,
  getDeepLinkContainerId,
} from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import type { ContentParams } from '@/app/navigation/openContent';
import type { NavigationRoute } from '@/app/navigation/tabs';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { itemId, listId, openApp, publish } from '@/app/shell/navigators/openApp';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { delivery } from '@/app/storage/content/delivery';
import { appRefreshed, dbDownloadSucceeded, dbStaged, getIsDbApplyPending } from '@/app/tenant/contentDb';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { back } from '@/platform/back/index.fake';
import { host } from '@/platform/host/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { runtime } from '@/platform/runtime';
import { Text } from '@/platform/ui/text';
import { Addresses } from '@/server/content/addresses';
import { list, page } from '@/server/content/source';
import { openPath } from './openPath';

const pages = (name: string) => [page(`${name} 1`, {}), page(`${name} 2`, {})];
const tab = (name: string) => list(name, {}, pages(name));
const sermon = page('Seeds', {});
const podcast = list('Podcast', { feed: true }, [sermon, page('Rain', {})]);
const talks = list('Talks', {}, [podcast, list('Old', {}, pages('Old'))]);
const under = list('Rooms', {}, [list('Attic', {}, pages('Attic'))]);
const tabs = [talks, tab('About'), tab('Map'), tab('Give'), under];

const Page = ({ name }: ContainerProps) => <Text>{`This is ${name}`}</Text>;
const own = { containers: { default: Page, item: Page, more: Page }, modals: { ImageModal: () => null } };

const containerLink = (name: string) => `app://content/container/${listId(name)}`;
const itemLink = (container: string, item: string) => `${containerLink(container)}/item/${item}`;
const feedGuid = encodeURIComponent(new Addresses('meadow', '').feedEntry('Seeds'));

const open = (url: string) => act(async () => host.emit('url', { url }));
const isShown = (name: string) => screen.queryByText(`This is ${name}`) !== null;
const text = 'Sorry, that content is not currently available.';

async function start() {
  const app = openApp(own);
  await app.loadTabs();
  await waitFor(() => expect(getActiveRoute(app.getState())).not.toBe(''));
  return app;
}

/** The screens that the back key leads through, the one in sight first. */
async function wayBack() {
  const names: unknown[] = [];
  do {
    const params = navigationService.getCurrentRoute()?.params as Partial<ContentParams> | undefined;
    names.push(params?.container?.name);
  } while (await act(async () => back.press()));
  return names;
}

beforeEach(() => {
  connectDemoServices();
  publish([...tabs, tab('Contact')]);
});

afterEach(() => jest.restoreAllMocks());

test('the link that started the app is followed once', async () => {
  const app = openApp(own);
  fakeLinks.launchLink = containerLink('Old');
  await app.loadTabs();
  await waitFor(() => expect(isShown('Old')).toBe(true));
  await act(async () => navigationService.popToTop());
  await app.loadTabs();
  expect(getDeepLinkContainerId(app.getState())).toBe('');
  expect(await wayBack()).toEqual(['Talks']);
});

test('what a link has opened stays, even if the time of its loading screen is up before that has gone', async () => {
  await start();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await act(async () => navigationService.navigate('SplashScreen', { containerId: '' }));
  const old = { uuid: listId('Old'), type: 'default', name: 'Old' };
  await act(async () =>
    openPath(listId('Talks'), [{ key: old.uuid, routeName: old.uuid, container: old } as NavigationRoute]),
  );
  // Renders nothing until the end.
  act(() => void jest.advanceTimersByTime(5000));
  expect(await wayBack()).toEqual(['Old', 'Talks']);
  jest.useRealTimers();
});

test.each([
  ['into the first tab', itemLink('Podcast', itemId('Seeds')), ['Seeds', 'Podcast', 'Talks']],
  ['to another tab', containerLink('About'), ['About']],
  ['to an entry of a feed', itemLink('Podcast', feedGuid), ['Seeds', 'Podcast', 'Talks']],
  ['under More', containerLink('Attic'), ['Attic', 'Rooms', 'More']],
])('a link %s opens all that is above its target too, from any place', async (_, link, way) => {
  const app = await start();
  await open(link);
  await waitFor(() => expect(isShown(way[0]!)).toBe(true));
  expect(await wayBack()).toEqual(way);

  // Now each tab has been rendered, and an overlay covers them all.
  await act(async () => navigationService.navigate('SettingsScreen'));
  await act(async () => navigationService.navigate('ImageModal'));
  expect(navigationService.getCurrentRoute()?.name).toBe('ImageModal');
  await open(link);
  await waitFor(() => expect(getDeepLinkContainerId(app.getState())).toBe(''));
  expect(await wayBack()).toEqual(way);
});

test('a link to another tab keeps what is open in the user’s own', async () => {
  await start();
  await open(containerLink('Old'));
  await waitFor(() => expect(isShown('Old')).toBe(true));
  await open(containerLink('About'));
  await waitFor(() => expect(isShown('About')).toBe(true));
  await act(async () => fireEvent.press(screen.getByLabelText('Talks')));
  expect(await wayBack()).toEqual(['Old', 'Talks']);
});

test.each([
  ['has not been shown yet', 'More', 'Attic', ['More']],
  ['is shown', 'Talks', 'Old', ['Talks']],
])('a link into a tab that %s does not open again on a return to that tab', async (_, name, target, way) => {
  await start();
  const selectTab = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)));
  await open(containerLink(target));
  await waitFor(() => expect(isShown(target)).toBe(true));
  await selectTab('About');
  await selectTab(name);
  expect((await wayBack())[0]).toBe(target);

  await selectTab('About');
  await selectTab(name);
  expect(await wayBack()).toEqual(way);
});

test.each([
  ['no such container', containerLink('Nowhere')],
  ['an item that is elsewhere', itemLink('Old', itemId('Seeds'))],
  ['an id that can’t be decoded', itemLink('Old', '%E0%A4%A')],
  ['a very long id', `app://content/container/${'x'.repeat(10_000)}`],
])('a link to %s says so for eight seconds, and later links work', async (_, link) => {
  const app = await start();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await open(link);
  await pass(500);
  expect(navigationService.getCurrentRoute()?.name).toBe(listId('Talks'));
  expect(screen.queryByText(text)).toBeNull();
  await pass(1000);
  expect(screen.getByText(text)).toBeVisible();
  await pass(7000);
  expect(screen.getByText(text)).toBeVisible();
  await pass(1000);
  expect(screen.queryByText(text)).toBeNull();
  expect(getDeepLinkContainerId(app.getState())).toBe('');

  await open(link);
  await pass(1500);
  fireEvent.press(screen.getByText(text));
  expect(screen.queryByText(text)).toBeNull();
  await open(containerLink('About'));
  await pass(500);
  expect(isShown('About')).toBe(true);
  jest.useRealTimers();
});

test('links tell analytics which campaign they belong to; to the profile and elsewhere there is none', async () => {
  await start();
  await open(`${containerLink('Old')}?utm_campaign=Lent+2026&utm_source=mail&utm_medium=web#top`);
  await open('app://static/ProfileScreen');
  expect(navigationService.getCurrentRoute()?.name).toBe('ProfileScreen');
  for (const other of ['app://static/SettingsScreen', 'app://meadow', '', 'app://content/container/']) {
    await open(other);
    expect(navigationService.getCurrentRoute()?.name).toBe('ProfileScreen');
  }
  const campaigns = fakeAnalytics.events.filter(({ event }) => event === 'DeepLinkCampaign');
  expect(campaigns.map(({ attributes }) => attributes)).toEqual([
    expect.objectContaining({
      UUID: listId('Old'),
      Path: `content/container/${listId('Old')}`,
      Type: 'Container',
      Name: 'Lent 2026',
      Source: 'mail',
      State: 'web',
    }),
  ]);
});

test('a link that waits for new content opens among the new tabs, unless its target is in sight', async () => {
  const app = await start();
  const wait = (name: string) => app.dispatch(fetchDeepLinkRoutes(listId(name), ''));
  const refresh = () =>
    act(async () => {
      await app.dispatch(initRoots());
      app.dispatch(appRefreshed());
    });
  act(() => void wait('Beach'));
  publish([list('Summer', {}, [list('Beach', {}, pages('Beach'))]), ...tabs]);
  await refresh();
  await waitFor(() => expect(isShown('Beach')).toBe(true));
  await waitFor(() => expect(getActiveTabDeepRoute(app.getState())).toBe(listId('Beach')));

  act(() => void wait('Beach'));
  await refresh();
  expect(getDeepLinkContainerId(app.getState())).toBe(listId('Beach'));
  expect(await wayBack()).toEqual(['Beach', 'Summer']);
});

test('a link into a tab that only the downloaded content has applies that first', async () => {
  const app = await start();
  publish([list('Summer', {}, [list('Beach', {}, pages('Beach'))]), ...tabs]);
  jest.spyOn(delivery, 'refreshTo').mockResolvedValue(true);
  act(() => {
    app.dispatch(dbStaged('2'));
    app.dispatch(dbDownloadSucceeded(true));
  });
  await open(containerLink('Beach'));
  await waitFor(() => expect(isShown('Beach')).toBe(true));
  expect(await wayBack()).toEqual(['Beach', 'Summer']);
});

test.each([
  ['while the content is being applied', () => true],
  ['after it has been applied', (isPending: boolean) => !isPending],
])('a second press on the download bar %s does not lose the waiting link', async (_, isTimeToPress) => {
  const app = await start();
  await waitFor(() => expect(getActiveTabDeepRoute(app.getState())).toBe(listId('Talks')));
  publish([list('Talks', {}, [podcast, list('Beach', {}, pages('Beach'))]), tab('About')]);
  jest.spyOn(delivery, 'refreshTo').mockResolvedValue(true);
  act(() => {
    app.dispatch(fetchDeepLinkRoutes(listId('Beach'), ''));
    app.dispatch(dbStaged('2'));
    app.dispatch(dbDownloadSucceeded(true));
  });
  // A busy phone: the store hears late where the user is, and a second read of the tabs ends after the link.
  jest.spyOn(runtime, 'afterInteractions').mockReturnValue(new Promise(() => {}));
  const { getRoots } = ContainerChildrenDao.prototype;
  let endSecondRead = () => {};
  const readTabs = jest.spyOn(ContainerChildrenDao.prototype, 'getRoots').mockImplementationOnce(getRoots);
  readTabs.mockImplementationOnce(async function (this: ContainerChildrenDao) {
    await new Promise<void>(resolve => (endSecondRead = resolve));
    return getRoots.call(this);
  });

  const pressBar = () => fireEvent.press(screen.getByRole('button', { name: 'ViewNewMessage' }));
  await act(async () => {
    pressBar();
    while (!isTimeToPress(getIsDbApplyPending(app.getState()))) await new Promise(setImmediate);
    pressBar();
  });
  await waitFor(() => expect(isShown('Beach')).toBe(true));
  await act(async () => endSecondRead());
  expect(await wayBack()).toEqual(['Beach', 'Talks']);
});
