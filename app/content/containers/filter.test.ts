import { thunkServices } from '@/app/core/store/services';
import { settled } from '@/app/lists/settled.fake';
import { getContainerSearch, searchReducer, setInput, toggle } from '@/app/navigation/search';
import { createAppStore } from '@/app/shell/start/store';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { startWithContent } from '@/app/storage/content/content.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { publishedFile } from '@/server/content/demoChurches';
import { clearFilter, filterReducer, getFilters, initFilters, selectFilter } from './filter';

const start = () =>
  createAppStore([{ slices: { filter: filterReducer, search: searchReducer } }], thunkServices);

const stored = async () => {
  await settled();
  return JSON.parse(fakeKeyValue.entries.get('FILTERS') ?? 'null');
};

beforeEach(() => {
  startWithContent(publishedFile('lighthouse', '1', { now: new Date() })!);
  fakeKeyValue.reset();
  fakeAnalytics.reset();
});

test('quick choices are all kept, the last one first, and are back after a restart', async () => {
  const { dispatch, getState } = start();
  for (const topic of ['hope', 'prayer', 'hope']) dispatch(selectFilter('talks', topic, true));
  dispatch(selectFilter('talks', 'never chosen', false));
  dispatch(selectFilter('events', 'never chosen', false));
  expect(getFilters(getState(), 'talks')).toEqual(['hope', 'prayer']);
  expect(await stored()).toEqual({ talks: ['hope', 'prayer'] });

  const next = start();
  await next.dispatch(initFilters());
  expect(getFilters(next.getState(), 'talks')).toEqual(['hope', 'prayer']);

  next.dispatch(selectFilter('talks', 'hope', false));
  expect(await stored()).toEqual({ talks: ['prayer'] });
  next.dispatch(clearFilter('talks'));
  expect(getFilters(next.getState(), 'talks')).toEqual([]);
  await settled();
  expect(fakeKeyValue.entries.has('FILTERS')).toBe(false);
});

test.each(['{', '"talks"', '{"talks":"hope"}'])('%s counts as no filters, and is reported', async text => {
  fakeKeyValue.entries.set('FILTERS', text);
  const { dispatch, getState } = start();
  await dispatch(initFilters());
  expect(getState().filter).toEqual({});
  expect(fakeCrash.reports).toHaveLength(1);
  dispatch(selectFilter('talks', 'hope', true));
  expect(await stored()).toEqual({ talks: ['hope'] });
});

test('a choice that can not be saved holds until the next start', async () => {
  fakeKeyValue.failing.setItem = new Error('full');
  const { dispatch, getState } = start();
  dispatch(selectFilter('talks', 'hope', true));
  await settled();
  expect(getFilters(getState(), 'talks')).toEqual(['hope']);
  expect(fakeCrash.reports).toHaveLength(1);
});

test('a chosen filter is reported by its name', async () => {
  const [tab] = await new ContainerChildrenDao().getRoots();
  start().dispatch(selectFilter('any', tab!.uuid, true));
  start().dispatch(selectFilter('any', 'gone', true));
  await settled();
  expect(fakeAnalytics.events.map(({ event, attributes }) => [event, attributes])).toEqual([
    [
      'SelectFilter',
      expect.objectContaining({ UUID: tab!.uuid, State: 'true', Name: tab!.name, Type: tab!.type }),
    ],
  ]);
});

test('a search is reported when it begins, and closing it clears its text', async () => {
  const { dispatch, getState } = start();
  const search = () => getContainerSearch(getState(), 'talks');
  dispatch(toggle('talks'));
  expect(search()).toEqual({ isSearching: true });
  dispatch(setInput('talks', 'ho'));
  dispatch(setInput('talks', 'hope'));
  expect(search()).toEqual({ isSearching: true, input: 'hope' });
  dispatch(toggle('talks'));
  expect(search()).toEqual({ isSearching: false, input: '' });
  await settled();
  expect(fakeAnalytics.events).toEqual([
    expect.objectContaining({
      event: 'SearchStarted',
      attributes: expect.objectContaining({ UUID: 'talks', State: 'ho' }),
    }),
  ]);
});
