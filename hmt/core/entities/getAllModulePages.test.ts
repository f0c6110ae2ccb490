import { type ModuleApi, RequestError } from '@/hmt/core/api/types';
import { createModuleStore } from '@/hmt/core/store/createModuleStore';
import { resetAppState } from '@/hmt/core/store/reset';
import { getAllModulePages } from './getAllModulePages';
import { getModuleFactory } from './moduleFactory';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    boats: { id: number };
  }
}

const PER_PAGE = 10;

let total = 0;
let failingPage = 0;
let asked: number[] = [];

/** Later pages are there sooner. */
const { create, createSchema, getList } = getModuleFactory(async ({ params }) => {
  const page = Number(params?.page ?? 1);
  asked.push(page);
  await new Promise(resolve => setTimeout(resolve, page === 1 ? 1 : 20 - page));
  if (page === failingPage) return { error: new RequestError('down') };
  const totalPages = Math.ceil(total / PER_PAGE);
  const ids = Array.from({ length: total }, (_, index) => total - index);
  const data = ids.slice((page - 1) * PER_PAGE, page * PER_PAGE).map(id => ({ id }));
  return { data, paging: { page, nextPage: page < totalPages ? page + 1 : 0, total, totalPages } };
});
const boats = create()(createSchema('boats'), {
  list: getList(({ harbour, color }: { harbour: number; color?: string }) => ({
    url: `harbours/${harbour}/boats`,
    params: { color },
  })),
});
const params = { harbour: 1 };

const open = () => createModuleStore({ apiFactory: () => ({}) as ModuleApi }).store;
const countDown = (from: number, to = 1) => Array.from({ length: from - to + 1 }, (_, index) => from - index);

beforeEach(() => {
  failingPage = 0;
  asked = [];
});

test.each([
  { of: 'an empty list', size: 0, requests: [1], loaded: [], meta: { page: 1, nextPage: 0 } },
  { of: 'one page', size: 10, requests: [1], loaded: countDown(10), meta: { page: 1, nextPage: 0 } },
  { of: 'several', size: 35, requests: [1, 2, 3, 4], loaded: countDown(35), meta: { page: 4, nextPage: 0 } },
  { of: 'as many as allowed', size: 40, requests: [1, 2, 3, 4], loaded: countDown(40), meta: { page: 4 } },
  { of: 'too many', size: 41, requests: [1], loaded: [], items: countDown(41, 32), meta: { page: 1 } },
])('$of: loads $requests', async ({ size, requests, loaded, items = loaded, meta }) => {
  total = size;
  const store = open();
  const { data } = await store.dispatch(() => getAllModulePages(boats.list, params, 40));
  expect([data?.map(({ id }) => id), asked]).toEqual([loaded, requests]);
  const stored = boats.list.metaSelector(params)(store.getState());
  expect(stored).toMatchObject({ status: 'SUCCESS', items, paging: { ...meta, total: size } });
});

test.each([1, 3])('if page %d fails, so does the list, until it is loaded again', async page => {
  total = 35;
  failingPage = page;
  const store = open();
  const load = () => store.dispatch(() => getAllModulePages(boats.list, params));
  const meta = () => boats.list.metaSelector(params)(store.getState());
  expect(await load()).toEqual({ error: expect.any(RequestError) });
  expect(meta().status).toBe('FAILURE');
  expect(meta().paging.page).toBeLessThan(2);
  failingPage = 0;
  await load();
  expect(meta()).toMatchObject({ status: 'SUCCESS', items: countDown(35), paging: { page: 4 } });
});

test('a list that loads again has all of its pages at once, and begins anew for another filter', async () => {
  total = 35;
  const store = open();
  const load = async (more = {}) => {
    asked = [];
    await store.dispatch(boats.list.execute, { ...params, ...more });
    const { status, items, paging } = boats.list.metaSelector(params)(store.getState());
    return { asked, status, items, page: paging.page };
  };
  await load();
  await load({ page: 2 });
  await load({ page: 3 });
  total = 36;
  failingPage = 2;
  expect(await load()).toMatchObject({ status: 'FAILURE', items: countDown(35, 6), page: 3 });
  failingPage = 0;
  expect(await load()).toEqual({ asked: [1, 2, 3], status: 'SUCCESS', items: countDown(36, 7), page: 3 });
  total = 15;
  expect(await load()).toMatchObject({ asked: [1, 2], items: countDown(15), page: 2 });
  expect(await load({ color: 'red' })).toMatchObject({ asked: [1], items: countDown(15, 6), page: 1 });

  total = 35;
  await load();
  await load({ page: 2 });
  asked = [];
  const { data } = await store.dispatch(() => getAllModulePages(boats.list, params));
  expect([data?.map(({ id }) => id), asked]).toEqual([countDown(35), [1, 2, 3, 4]]);
});

test('what arrives after a reset leaves the store alone', async () => {
  total = 35;
  const store = open();
  const loading = store.dispatch(() => getAllModulePages(boats.list, params));
  await new Promise(resolve => setTimeout(resolve, 5));
  store.dispatch(resetAppState());
  await loading;
  expect(store.getState().modules).toEqual({});
});
