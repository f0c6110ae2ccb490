/*
 * Runs the view, duration, link and screen senders against real content in the fake storage and
 * compares what reaches the analytics fake. Each test sends first and then reads the recorded
 * events through one helper, which waits a moment and strips the version attributes. The content
 * is a single branch, a tab with one list with one item, so the expected path and the single-item
 * case can both be read from it. Storage and recorded events are reset before each test, since the
 * fakes are shared by the whole file.
 */
import { startWithContent } from '@/app/storage/content/content.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { list, talk } from '@/server/content/source';
import { navigationAnalytics, type Viewed } from './navigationAnalytics';

/**
 * The ids are derived from church, kind and name, so a test can refer to a row of the content
 * without searching for it.
 */
const listId = (name: string) => idOf('meadow', 'list', name);
const itemId = (name: string) => idOf('meadow', 'item', name);

/**
 * Yields the branch "Sermons > Gospels > The storm". Gospels is a feed, which is why the item
 * events below expect a FeedGUID, and the fixed date keeps the content the same on each run.
 */
const content = contentFile(
  {
    ...meadow,
    home: undefined,
    tabs: [
      list('Sermons', { picture: meadow.picture }, [
        list('Gospels', { feed: true }, [talk(1, 'The storm', '', '')]),
      ]),
    ],
  },
  { now: new Date('2026-03-04T12:00:00Z') },
);

beforeEach(() => {
  startWithContent(content);
  fakeAnalytics.reset();
  fakeKeyValue.reset();
});

/**
 * The link and screen senders return nothing to wait for, so a timer turn lets saved events arrive
 * first. The three version attributes are not set by the code under test and are taken out.
 * Metrics are added to the tuple only when there are some, so an event without them must match a
 * pair.
 */
async function sent() {
  await new Promise(resolve => setTimeout(resolve));
  return fakeAnalytics.events.map(({ event, attributes, metrics }) => {
    const { ShellVersion, BundleVersion, ShellCapabilityVersion, ...own } = attributes ?? {};
    return metrics ? [event, own, metrics] : [event, own];
  });
}

const viewed = (uuid: string, type: string, more: Partial<Viewed> = {}): Viewed => ({ uuid, type, ...more });
const storm = itemId('The storm');

// The empty name in the third row becomes 'Null' just like a missing one. The last two rows differ
// in the uuid alone: a filter on 'messages' counts as a push chooser, any other as a filter
// chooser.
test.each([
  [viewed('c1', 'default'), 'ViewContainer', { Type: 'default', Source: 'Null', Name: 'Null' }],
  [
    viewed('c1', 'places', { name: 'Near', source: 'Tab' }),
    'ViewContainer',
    { Type: 'places', Source: 'Tab', Name: 'Near' },
  ],
  [viewed('m1', 'message', { name: '' }), 'ViewContainer', { Type: 'message', Source: 'Null', Name: 'Null' }],
  [viewed('c1', 'favorites'), 'ViewFavoritesList', {}],
  [viewed('c1', 'messages'), 'ViewMessageList', {}],
  [viewed('c1', 'select_campus'), 'ViewSelectionChooser', { Type: 'campus' }],
  [viewed('c1', 'push_category'), 'ViewSelectionChooser', { Type: 'push' }],
  [viewed('c1', 'filter'), 'ViewSelectionChooser', { Type: 'filter' }],
  [viewed('messages', 'filter'), 'ViewSelectionChooser', { Type: 'push' }],
])('%j counts as %s', async (container, event, attributes) => {
  await navigationAnalytics.sendStackNavigatorEvent(container);
  expect(await sent()).toEqual([[event, { UUID: container.uuid, ...attributes }]]);
});

test('an item is named with the path that led there', async () => {
  const item = viewed(storm, 'item', { name: 'The storm', parent: listId('Gospels') });
  const Path = 'Sermons > Gospels > The storm';
  await navigationAnalytics.sendStackNavigatorEvent(item);
  expect(await sent()).toEqual([
    ['ViewItem', { UUID: storm, Source: 'Null', Name: 'The storm', Path, FeedGUID: expect.any(String) }],
  ]);

  // Without this reset the view event above would be listed again before the duration event.
  fakeAnalytics.reset();
  await navigationAnalytics.sendViewItemDurationEvent(item, 2500);
  // No Source is expected here: the item was viewed without one, and toEqual treats an undefined
  // attribute as a missing one. The view event fills in 'Null' instead.
  expect(await sent()).toEqual([
    [
      'ViewItemDuration',
      { UUID: storm, Name: 'The storm', Path, FeedGUID: expect.any(String) },
      { Duration: 2500 },
    ],
  ]);
});

// One item and no containers make Gospels stand for The storm in both events. The source 'Tab'
// that was passed in must give way to 'SingleItemOpen'.
test('a container with a single item counts as that item', async () => {
  const gospels = viewed(listId('Gospels'), 'default', {
    name: 'Gospels',
    source: 'Tab',
    child_item_count: 1,
    child_container_count: 0,
  });
  await navigationAnalytics.sendTabNavigatorEvent(gospels);
  await navigationAnalytics.sendViewItemDurationEvent(gospels, 10);
  const attributes = {
    UUID: storm,
    Source: 'SingleItemOpen',
    Name: 'The storm',
    Path: 'Sermons > Gospels > The storm',
    FeedGUID: expect.any(String),
  };
  expect(await sent()).toEqual([
    ['ViewItem', attributes],
    ['ViewItemDuration', attributes, { Duration: 10 }],
  ]);
});

test('links and screens are reported under the names that they bring along', async () => {
  // The senders can be taken off the object because none of them uses `this`.
  const { sendDeepLinkCampaignEvent, sendDeepLinkEvent, sendGenericNavigationEvent } = navigationAnalytics;
  sendDeepLinkEvent('m1', 'Drawer', 'Closed');
  sendDeepLinkCampaignEvent({}, { containerId: 'c1' }, 'content/c1');
  sendDeepLinkCampaignEvent(
    { utm_campaign: 'Easter', utm_source: 'Mail', utm_medium: 'Link' },
    { containerId: 'c1', itemId: 'i1' },
    'content/c1/i1',
  );
  // Six calls lead to five events, as this screen opts out.
  sendGenericNavigationEvent({ name: 'Quiet', params: { analyticsDisabled: true } });
  sendGenericNavigationEvent({ name: 'Settings' });
  sendGenericNavigationEvent({
    name: 'Groups',
    params: {
      analyticsName: 'My groups',
      analyticsAttributes: { UUID: 'g1' },
      analyticsMetrics: { Count: 2 },
    },
  });
  expect(await sent()).toEqual([
    ['DeepLink', { UUID: 'm1', Source: 'Drawer', State: 'Closed' }],
    ['DeepLinkCampaign', { UUID: 'c1', Path: 'content/c1', Type: 'Container', Source: 'MAS', State: 'PN' }],
    [
      'DeepLinkCampaign',
      { UUID: 'i1', Path: 'content/c1/i1', Type: 'Item', Name: 'Easter', Source: 'Mail', State: 'Link' },
    ],
    ['ViewScreen', { Name: 'Settings' }],
    ['ViewScreen', { Name: 'My groups', UUID: 'g1' }, { Count: 2 }],
  ]);
});
