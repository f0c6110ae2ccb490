// A church record with fields of the wrong shape, on each of its ways into the app.
import { readChurch, readChurches } from '@/app/lifecycle/church/storedRecords';
import type { Tenant } from '@/app/tenant/record';
import { tenantReducer } from '@/app/tenant/tenant';
import { restored } from '@/platform/savedState/restored';
import { mapToTenant } from './churchRecord';

/**
 * The least that the server may send. It has been through `mapToTenant`, so the fields not given
 * here hold their defaults, and the cases below compare against those.
 */
const plain = mapToTenant({ id: 'meadow', name: 'Meadow', keyword: '' });
/**
 * `zip` stands for a field that the app doesn't read; it must survive the check.
 */
const north = { uuid: 'north', name: 'North', description: null, position: 1, giving_link: null, zip: 'B3H' };
const news = { uuid: 'news', name: 'News', position: 0, default_subscription: true };

const restore = (tenant: object) => tenantReducer(undefined, restored({ tenant }));

/**
 * Each way lays the broken fields over a good church and reads the result. `server` takes the
 * API's names and the others those of `Tenant`. The three lists of stored or saved churches need
 * care: they begin with an entry that is no record, so finding the church at index 0 shows that
 * the entry was dropped.
 */
const ways: Record<string, (fields: object) => Tenant | null | undefined> = {
  server: fields => mapToTenant({ id: 'meadow', name: 'Meadow', keyword: '', ...fields }),
  'stored church': fields => readChurch(JSON.stringify({ ...plain, ...fields })),
  'stored list': fields => readChurches(JSON.stringify([null, { ...plain, ...fields }]))[0],
  'saved state': fields => restore({ activeTenant: { ...plain, ...fields } }).activeTenant,
  'saved list': fields => restore({ activatedTenants: [7, { ...plain, ...fields }] }).activatedTenants[0],
};

describe.each(Object.entries(ways))('from the %s', (_, read) => {
  // The second member holds only what should differ from `plain`; an empty one means that
  // everything falls back. The brandmark comes in two spellings because a spelling foreign to a
  // way is an unknown field there and must leave the real one alone.
  test.each([
    [{ description: {}, keyword: 7, campuses: 'north', pushCategories: {}, organization: [] }, {}],
    [
      { brandmark_url: {}, db_size: 'large', db_url: [] },
      { brandmarkUrl: '', currentDbInfo: plain.currentDbInfo },
    ],
    [
      { brandmarkUrl: {}, currentDbInfo: null },
      { brandmarkUrl: '', currentDbInfo: plain.currentDbInfo },
    ],
    [{ campuses: [null, { name: 'No id' }, north] }, { campuses: [north] }],
    [{ campuses: [{ ...north, name: {}, giving_link: 1 }] }, { campuses: [{ ...north, name: null }] }],
    [{ pushCategories: [null, news] }, { pushCategories: [news] }],
    [
      { pushCategories: [{ ...news, name: [], position: 'first', default_subscription: 'no' }] },
      { pushCategories: [{ ...news, name: null, default_subscription: undefined }] },
    ],
  ])('%j counts as missing', (fields, expected) => {
    const church = read(fields);
    // Goes through the expected fields one by one, so the untouched ones are checked too, while
    // unknown fields that passed through don't count as a difference.
    for (const [field, value] of Object.entries({ ...plain, ...expected })) {
      expect(church?.[field as keyof Tenant]).toEqual(value);
    }
  });

  // `toEqual` ignores members that are undefined, so { plan: 'gold' } also matches a result whose
  // `key`, `hmt` and `entitlements` are undefined.
  test.each([
    [{ entitlements: {}, key: 7, hmt: 'site', plan: 'gold' }, { plan: 'gold' }],
    [
      { entitlements: [null, { key: 'APP_CHMS', until: 2030 }] },
      { entitlements: [{ key: 'APP_CHMS', until: 2030 }] },
    ],
    [
      { key: 'org', hmt: { tenantUrl: {}, region: 'eu' } },
      { key: 'org', hmt: { region: 'eu' } },
    ],
  ])('of the organization %j the rest passes through', (organization, expected) => {
    expect(read({ organization })?.organization).toEqual(expected);
  });
});

test('saved state without a readable church has none', () => {
  // Each member fails in its own way: a record without an id, text in place of a record, a record
  // in place of a list, and a list with nothing readable in it.
  const state = restore({
    activeTenant: {},
    matchedTenant: 'meadow',
    activatedTenants: {},
    searchResults: [null],
  });
  expect(state).toMatchObject({
    activeTenant: null,
    matchedTenant: null,
    activatedTenants: [],
    searchResults: [],
  });
});
