import { contentFeature } from '@/app/content/feature';
import { thunkServices } from '@/app/core/store/services';
import { settings, settingsInit } from '@/app/design/church/settingsSlice';
import { lifecycleFeature } from '@/app/lifecycle/feature';
import { settled } from '@/app/lists/settled.fake';
import { mediaFeature } from '@/app/media/feature';
import { navigationFeature } from '@/app/navigation/feature';
import { changeTabDeepRoute, changeTabRoute, getNavigationEdition } from '@/app/navigation/navigation';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import { selectCampusWithTenant, setCampuses } from '@/app/tenant/campus';
import { tenantFeature } from '@/app/tenant/feature';
import { clearTenant, setActiveTenant } from '@/app/tenant/tenant';
import { fakeAppState } from '@/platform/appState/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { type ContentFileOptions, contentFile } from '@/server/content/contentFile';
import { type Church, card, event, list, page, talk } from '@/server/content/source';
import { initRoots } from './loadTabs';

const campuses = ['North', 'South'].map(name => ({ name, description: '' }));

const church: Church = {
  ...meadow,
  campuses,
  home: [card('Seeds'), card('Picnic')],
  tabs: [
    list('Talks', {}, [
      list('Series', {}, [list('Part one', {}, [talk(1, 'Seeds', '', '', { listen: true })])]),
    ]),
    list('Events', {}, [event('Picnic', 'in 9 days 10:00', {})]),
    list('Only north', { campus: 'North' }, [page('About', {})]),
  ],
};

const listId = (name: string) => idOf('meadow', 'list', name);
const itemId = (name: string) => idOf('meadow', 'item', name);
const campusId = (name: string) => idOf('meadow', 'campus', name);

const publish = (options: Partial<ContentFileOptions> = {}) =>
  startWithContent(contentFile(church, { now: new Date(), ...options }));

const withCards = settingsInit([{ id: 'app.dhs.enabled', val: 'true', val_type: 'boolean', enabled: true }]);

function start() {
  const slices = { settings };
  const features = [
    { slices },
    tenantFeature,
    lifecycleFeature,
    navigationFeature,
    contentFeature,
    mediaFeature,
  ];
  const store = createAppStore(features, thunkServices);
  store.dispatch(setActiveTenant({ tenantId: 'meadow' } as never));
  store.dispatch(setCampuses(campuses.map(({ name }) => ({ uuid: campusId(name), name }) as never)));
  const standIn = (tab: string, container: string) => {
    store.dispatch(changeTabRoute(tab));
    store.dispatch(changeTabDeepRoute(container));
  };
  const tabs = () => store.getState().navigation.routes.map(({ container }) => container.name);
  return { ...store, standIn, tabs };
}

beforeEach(() => {
  fakeAppState.reset();
  publish();
});

test('the tabs are those of the campus, and Home is there when it is switched on', async () => {
  const { dispatch, getState, tabs } = start();
  await dispatch(initRoots());
  expect(tabs()).toEqual(['Talks', 'Events', 'Only north']);
  expect(getState().dhs.cards).toEqual({});

  dispatch(selectCampusWithTenant(campusId('South'), 'meadow'));
  dispatch(withCards);
  await dispatch(initRoots());
  expect(tabs()).toEqual(['Home', 'Talks', 'Events']);
  expect(getState().navigation.activeTabRoute).toBe('dynamic_tab');
});

test('who was three screens deep is there again', async () => {
  const { dispatch, getState, standIn } = start();
  await dispatch(initRoots());
  standIn(listId('Talks'), itemId('Seeds'));
  await dispatch(initRoots());
  const { activeTabRoute, pendingTabRoutes } = getState().navigation;
  expect(activeTabRoute).toBe(listId('Talks'));
  expect(pendingTabRoutes?.map(({ container }) => container.name)).toEqual(['Series', 'Part one', 'Seeds']);
});

test('another campus starts at the first tab, also when the screen of the choice is reported late', async () => {
  const { dispatch, getState, standIn } = start();
  await dispatch(initRoots());
  dispatch(selectCampusWithTenant(campusId('South'), 'meadow'));
  const loading = dispatch(initRoots());
  standIn(listId('Events'), itemId('Picnic'));
  await loading;
  expect(getState().navigation).toMatchObject({ activeTabRoute: listId('Talks'), pendingTabRoutes: null });
});

test('cards come with what their items say, events with their times, so that no card changes its height', async () => {
  const { dispatch, getState, subscribe } = start();
  dispatch(withCards);
  const shown = new Set<unknown>();
  subscribe(() => shown.add(getState().dhs.cards));
  await dispatch(initRoots());
  await settled();
  expect([...shown]).toEqual([
    {},
    {
      [itemId('Seeds')]: expect.objectContaining({ audioProperty: expect.anything(), showBookmark: true }),
      [itemId('Picnic')]: expect.objectContaining({ timeframe: expect.objectContaining({ all_day: false }) }),
    },
  ]);
});

const plain = { isEmbed: false, status: 'READY', videoType: 'video', thumbnailUrl: null, videoId: null };

test.each([
  ['https://x.org/a.mp4', { ...plain, videoUrl: 'https://x.org/a.mp4' }],
  [
    'https://vimeo.com/5',
    {
      isEmbed: true,
      status: 'INITIAL',
      videoType: 'vimeo',
      videoId: '5',
      thumbnailUrl: 'http://localhost/mobile/video/vimeo/5/thumbnail',
    },
  ],
])('the address %s on a card comes before those of its item', async (video_url, video) => {
  publish({
    change: ({ cards }) => Object.assign(cards[0]!, { video_url, audio_url: 'https://x.org/a.mp3' }),
  });
  const { dispatch, getState } = start();
  dispatch(withCards);
  await dispatch(initRoots());
  await settled();
  const seeds = getState().dhs.cards[itemId('Seeds')];
  expect(seeds).toMatchObject({ videoProperty: video });
  expect(seeds?.audioProperty).toEqual({ url: 'https://x.org/a.mp3' });
});

test('of two runs the last one counts, and none after the church was left', async () => {
  const { dispatch, getState, tabs } = start();
  const former = dispatch(initRoots());
  dispatch(selectCampusWithTenant(campusId('South'), 'meadow'));
  await Promise.all([former, dispatch(initRoots())]);
  expect(tabs()).toEqual(['Talks', 'Events']);
  expect(getNavigationEdition(getState())).toBe(1);

  const late = dispatch(initRoots());
  dispatch(clearTenant());
  await late;
  expect(tabs()).toEqual([]);
});

test('when the chosen campus vanishes during a run, the tabs are read again', async () => {
  const { dispatch, getState, tabs } = start();
  dispatch(selectCampusWithTenant(campusId('South'), 'meadow'));
  const loading = dispatch(initRoots());
  dispatch(setCampuses([]));
  await loading;
  expect(tabs()).toEqual(['Talks', 'Events', 'Only north']);
  expect(getState().roots).toMatchObject({ hasFailed: false, isFetching: false });
});

test('a failure is remembered and reported, and the tabs stay', async () => {
  const { dispatch, getState, tabs } = start();
  await dispatch(initRoots());
  publish({ without: ['container_children'] });
  await dispatch(initRoots());
  expect(getState().roots).toMatchObject({ hasFailed: true, isFetching: false });
  expect(tabs()).toHaveLength(3);
  expect(fakeCrash.reports).not.toEqual([]);
});

test('without tabs each return to the app tries again', async () => {
  publish({ without: ['container_children'] });
  const { dispatch, tabs } = start();
  await dispatch(initRoots());
  publish();
  fakeAppState.change('background');
  fakeAppState.change('active');
  await settled();
  expect(tabs()).toHaveLength(3);
});
