import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { clearFilter, selectFilter } from '@/app/content/containers/filter';
import { contentFeature } from '@/app/content/feature';
import { useAppSelector } from '@/app/core/store/hooks';
import { thunkServices } from '@/app/core/store/services';
import { Settings } from '@/app/design/church/settings';
import { settings } from '@/app/design/church/settingsSlice';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import { settled } from '@/app/lists/settled.fake';
import { mediaFeature } from '@/app/media/feature';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { navigationFeature } from '@/app/navigation/feature';
import { GetTreeKeyContext } from '@/app/navigation/treeKey';
import { getTreeKey } from '@/app/shell/navigators/root/tree';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import { EventDao } from '@/app/storage/content/EventDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { initUserData } from '@/app/storage/userData/initUserData';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import { selectCampusWithTenant, setCampuses } from '@/app/tenant/campus';
import { tenantFeature } from '@/app/tenant/feature';
import { setActiveTenant } from '@/app/tenant/tenant';
import { fakeAppState } from '@/platform/appState/index.fake';
import { fakeShare } from '@/platform/share/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { type Church, event, events } from '@/server/content/source';
import { EventsContainer } from './EventsContainer';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const inDays = (name: string, days: number) =>
  event(name, `in ${days} days 12:00`, { text: `About ${name}` });
const supper = inDays('Event supper', 35);

const church: Church = {
  ...meadow,
  campuses: ['North', 'South'].map(name => ({ name, description: '' })),
  tabs: [
    events('Topics', { corner: 'filter' }, [
      events('Meals', {}, [inDays('Event lunch', 2), supper]),
      events('Evenings', {}, [supper, inDays('Event concert', 36), inDays('Event vigil', 65)]),
      events('Up north', { campus: 'North' }, [inDays('Event hike', 66)]),
    ]),
    events('Single', {}, [event('Event fair', 'in 3 days 12:00', { text: 'About Event fair', notes: true })]),
    events('None', {}, []),
    events(
      'Daily',
      {},
      Array.from({ length: 120 }, (_, day) => inDays(`Day ${day + 1}`, day + 1)),
    ),
  ],
};

const now = new Date('2031-03-10T12:00:00Z');
const listId = (name: string) => idOf('meadow', 'list', name);
const campusId = (name: string) => idOf('meadow', 'campus', name);
const topics = listId('Topics');
const open = jest.fn();

const Tree = (props: ContainerProps) => <EventsContainer key={useAppSelector(getTreeKey)} {...props} />;

async function show(name: string, churchSettings = new Settings()) {
  const features = [{ slices: { settings } }, tenantFeature, navigationFeature, contentFeature, mediaFeature];
  const store = createAppStore(features, thunkServices);
  store.dispatch(setActiveTenant({ tenantId: 'meadow' } as never));
  store.dispatch(setCampuses(['North', 'South'].map(campus => ({ uuid: campusId(campus) }) as never)));
  store.dispatch(selectCampusWithTenant(campusId('South'), 'meadow'));
  const nav_action = name === 'Topics' ? 'filter' : null;
  const props = {
    uuid: listId(name),
    nav_action,
    settings: churchSettings,
    open,
  } as unknown as ContainerProps;
  render(
    <Provider store={store}>
      <GetTreeKeyContext value={getTreeKey}>
        <Tree {...props} />
      </GetTreeKeyContext>
    </Provider>,
  );
  await settled();
  return async (action: unknown) => {
    await act(async () => store.dispatch(action as never));
    await settled();
  };
}

const shown = () => screen.queryAllByText(/^Event |^[A-Z]+ 2031$/).map(({ props }) => props.children);

beforeEach(() => {
  open.mockClear();
  jest.spyOn(Date, 'now').mockReturnValue(now.getTime());
  startWithContent(contentFile(church, { now }));
});
afterEach(() => jest.restoreAllMocks());

test('features the next event, and lists each of the others once under its month', async () => {
  await show('Topics');
  expect(shown()).toEqual([
    'Event lunch',
    'APRIL 2031',
    'Event supper',
    'Event concert',
    'MAY 2031',
    'Event vigil',
  ]);
  expect([screen.getAllByTestId('list0').length, screen.getAllByTestId('list1').length]).toEqual([2, 1]);

  fireEvent.press(screen.getByText('SEE DETAILS'));
  fireEvent.press(screen.getByText('Event concert'));
  expect(open.mock.calls.map(([{ name, source }]) => [name, source])).toEqual([
    ['Event lunch', undefined],
    ['Event concert', 'listview'],
  ]);
});

test("shares the featured event with its properties, but without the user's private note", async () => {
  await initUserData();
  const fair = idOf('meadow', 'item', 'Event fair');
  const box = await new ItemPropertiesDao().getFirstPropertyByType(fair, 'user_note');
  await new NotesUserData().create({ uuid: box!.uuid, text: 'Ask Ann about her sister' });
  await show('Single');
  expect(shown()).toEqual(['Event fair']);
  expect(screen.queryByText('Nothing here yet')).toBeNull();
  fireEvent.press(screen.getByLabelText('Share'));
  await settled();
  expect(fakeShare.texts).toEqual([expect.stringMatching(/Event fair.*About Event fair/s)]);
  expect(fakeShare.texts[0]).not.toMatch(/Notes|sister/);
});

test('follows the filter and the campus, and ignores a choice that the campus lacks', async () => {
  const dispatch = await show('Topics');
  await dispatch(selectFilter(topics, listId('Up north'), true));
  expect(shown()).toContain('Event lunch');
  expect(shown()).not.toContain('Event hike');
  await dispatch(selectCampusWithTenant(campusId('North'), 'meadow'));
  expect(shown()).toEqual(['Event hike']);
});

test('a slow load neither holds up a newer one nor replaces its events', async () => {
  const dispatch = await show('Topics');
  const { getAllNextEvents } = EventDao.prototype;
  let finishSlowLoad = () => {};
  jest.spyOn(EventDao.prototype, 'getAllNextEvents').mockImplementationOnce(async (...args) => {
    await new Promise<void>(resolve => {
      finishSlowLoad = resolve;
    });
    return getAllNextEvents.apply(new EventDao(), args);
  });
  await dispatch(selectFilter(topics, listId('Evenings'), true));
  expect(shown()).toEqual([]);
  await dispatch(clearFilter(topics));
  const all = shown();
  expect(all).toContain('Event lunch');
  finishSlowLoad();
  await settled();
  expect(shown()).toEqual(all);
});

test('replaces events that have ended when the app returns, and keeps them until the new ones are there', async () => {
  await show('Topics');
  const all = shown();
  jest.mocked(Date.now).mockReturnValue(now.getTime() + 3 * 24 * 60 * 60 * 1000);
  const comeBack = async () => {
    await act(async () => fakeAppState.change('background'));
    act(() => fakeAppState.change('active'));
    expect(shown()).toEqual(all);
    await settled();
  };
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  fakeSqlite.failing.run = new Error('disk');
  await comeBack();
  expect(shown()).toEqual(all);

  fakeSqlite.failing = {};
  await comeBack();
  expect(shown()).toEqual(['Event supper', 'APRIL 2031', 'Event concert', 'MAY 2031', 'Event vigil']);
});

test('tells no events from a failed load, which can be tried again', async () => {
  await show('None');
  expect(screen.getByText('Nothing here yet')).toBeTruthy();

  jest.spyOn(console, 'warn').mockImplementation(() => {});
  fakeSqlite.failing.run = new Error('disk');
  await show('Topics');
  expect(screen.getByText("This list couldn't be loaded.")).toBeTruthy();
  fakeSqlite.failing = {};
  fireEvent.press(screen.getByText('Try again'));
  await settled();
  expect(shown()).toHaveLength(6);
});

test.each([
  [false, 'Event vigil'],
  [true, 'Event lunch'],
])('with the start date setting enabled: %s, the list starts at %s', async (enabled, first) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2031-05-01T00:00:00Z'));
  const id = 'ui.events.day.start';
  await show(
    'Topics',
    new Settings(new Map([[id, { id, val: now.toISOString(), val_type: 'date', enabled }]])),
  );
  expect(shown()[0]).toBe(first);
});

test('keeps its reading place when the screens are remounted', async () => {
  const dispatch = await show('Daily');
  const nativeEvent = {
    contentOffset: { x: 0, y: 80 * 60 },
    contentSize: { width: 400, height: 7500 },
    layoutMeasurement: { width: 400, height: 600 },
  };
  fireEvent.scroll(screen.getByTestId('listView'), { nativeEvent });
  await settled();
  const areRendered = () => ['Day 2', 'Day 80'].map(name => screen.queryByText(name) !== null);
  expect(areRendered()).toEqual([false, true]);
  await dispatch(initRoots());
  expect(areRendered()).toEqual([false, true]);
});
