// Tests rehydrating the state that earlier launches have persisted.
import type { Reducer } from '@reduxjs/toolkit';
import type { Feature } from '@/app/core/store/feature';
import { thunkServices } from '@/app/core/store/services';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { restoreForTest } from '@/platform/savedState/restoreForTest.fake';
import { fakeSecrets } from '@/platform/secrets/index.fake';
import { features } from './features';
import { migrations } from './migrations';
import { createAppStore } from './store';

type Slice = Record<string, unknown>;

/**
 * `createdAt` begins as an invalid date, which JSON writes as null.
 */
const initial: Record<string, Slice> = {
  auth: {
    signIn: { loading: false },
    credentials: { tokens: { accessToken: '', refreshToken: '' }, claims: {} },
    refreshCredentials: { loading: false, lastCheck: null, lastRefresh: null, lastRefreshToken: null },
  },
  profile: {
    load: { loading: false },
    details: { data: { firstName: '', createdAt: new Date(Number.NaN), images: {} }, isLoaded: false },
    emailVerification: { bannerDismissedCount: 0, isBannerDismissed: false },
  },
  push_category: { categories: [], excluded: [], onboardedTenants: {} },
  tenant: { tenantLoadStatus: 'unknown', activatedTenants: [] },
  user: { createProfileSource: null, bookmarkItem: null, cueCount: 0 },
};

/** In place of the features' own slices, under their rules: these change by "set" alone. */
const member: Feature = {
  slices: Object.fromEntries(
    Object.entries(initial).map(([name, start]) => {
      // Spreads the given members over the slice, one level deep: `set/user` with `cueCount` alone
      // would keep `bookmarkItem`, but a new `credentials` replaces the old one whole.
      const reducer: Reducer<Slice> = (state = start, action) =>
        action.type === `set/${name}`
          ? { ...state, ...(action as unknown as { members: Slice }).members }
          : state;
      return [name, reducer];
    }),
  ),
};

/**
 * Each call builds a new store over the same faked storage, so a second call in a test acts as a
 * restart. `member` comes last because later slices of the same name win in `createAppStore`; it
 * brings no `saved` rules, so those of the real features apply to it.
 */
async function startApp() {
  const store = createAppStore([...features, member], thunkServices);
  await restoreForTest(store);
  return {
    getSlices: () => store.getState() as unknown as Record<string, Slice>,
    set: (name: string, members: Slice) => store.dispatch({ type: `set/${name}`, members }),
    save: store.savedState.save,
  };
}

/**
 * Writes what an earlier launch would have left: under 'root', one JSON text with the version and,
 * for each slice, a JSON text of its own. An undefined version drops out of the text altogether.
 */
const leave = (version: number | undefined, slices: Record<string, Slice>) => {
  const texts = Object.fromEntries(
    Object.entries(slices).map(([name, slice]) => [name, JSON.stringify(slice)]),
  );
  fakeKeyValue.entries.set('root', JSON.stringify({ version, slices: texts }));
};

beforeEach(() => {
  fakeKeyValue.reset();
  fakeSecrets.reset();
  fakeCrash.reset();
});

// Holds for every test here: nothing may have been reported as a crash, even when the slices look
// right.
afterEach(() => expect(fakeCrash.reports).toEqual([]));

test('a first start has every slice as it begins', async () => {
  const { getSlices } = await startApp();
  expect(getSlices()).toMatchObject(initial);
});

test('a restart brings back what is kept of each slice', async () => {
  // The 700 milliseconds show that a saved date keeps whole seconds only.
  const now = new Date('2026-03-01T10:00:00.700Z');
  const tokens = { accessToken: 'open', refreshToken: 'renew' };
  const first = await startApp();
  first.set('auth', {
    signIn: { loading: true },
    credentials: { tokens, claims: { expiresAt: now } },
    refreshCredentials: { loading: false, lastCheck: now, lastRefresh: null, lastRefreshToken: 'renew' },
  });
  first.set('user', { createProfileSource: 'Banner', bookmarkItem: 'talk', cueCount: 3 });
  first.set('tenant', { tenantLoadStatus: 'loaded' });
  first.set('push_category', { categories: ['News'], excluded: ['Youth'] });
  await first.save();
  // This covers `lastRefreshToken` too, which holds 'renew' as well.
  expect(fakeKeyValue.entries.get('root')).not.toMatch(/open|renew/);

  const { auth, user, tenant, push_category, profile } = (await startApp()).getSlices();
  const toTheSecond = new Date('2026-03-01T10:00:00Z');
  expect(auth).toEqual({
    signIn: { loading: false },
    credentials: { tokens, claims: { expiresAt: toTheSecond } },
    refreshCredentials: {
      loading: false,
      lastCheck: toTheSecond,
      lastRefresh: null,
      lastRefreshToken: 'renew',
    },
  });
  // Of the three members only `cueCount` is kept; the others begin anew.
  expect(user).toEqual({ createProfileSource: null, bookmarkItem: null, cueCount: 3 });
  expect(tenant).toMatchObject({ tenantLoadStatus: 'loaded' });
  // `categories` falls back to its initial empty list, while `excluded` returns.
  expect(push_category).toEqual({ categories: [], excluded: ['Youth'], onboardedTenants: {} });
  // The invalid date went out as null and comes back as null, not as a date.
  expect(profile).toMatchObject({ details: { data: { createdAt: null } } });
});

test('an older state with plain tokens is read, and the tokens lie encrypted from then on', async () => {
  // Version 4 is one below the current 5, and the tokens lie there in plain text, a form that
  // reading must still accept.
  leave(4, { auth: { credentials: { tokens: { accessToken: 'open', refreshToken: 'renew' } } } });
  const { getSlices, save } = await startApp();
  expect(getSlices().auth).toMatchObject({
    credentials: { tokens: { accessToken: 'open', refreshToken: 'renew' } },
  });
  await save();
  expect(fakeKeyValue.entries.get('root')).not.toMatch(/open|renew/);
  expect((await startApp()).getSlices().auth).toMatchObject({
    credentials: { tokens: { accessToken: 'open' } },
  });
});

test('an old state without a version passes all migrations', async () => {
  // Migration 1 takes 'lighthouse' from the activated churches and drops the one without a
  // `tenantId`; migration 3 then adds 'meadow' from `activeTenant`.
  leave(undefined, {
    tenant: {
      activeTenant: { tenantId: 'meadow' },
      activatedTenants: [{ tenantId: 'lighthouse' }, { name: 'unnamed' }],
      tenantLoadStatus: 'loaded',
    },
    push_category: { excluded: ['Youth'] },
  });
  const { tenant, push_category, profile, feature_flags } = (await startApp()).getSlices();
  expect(tenant).toMatchObject({
    tenantLoadStatus: 'loaded',
    loadedFromDB: false,
    displayOnboardingPrompt: false,
  });
  expect(push_category).toMatchObject({
    excluded: ['Youth'],
    onboardedTenants: { lighthouse: true, meadow: true },
  });
  // Migration 0 adds the flags and migration 4 removes them again.
  expect(feature_flags).toBeUndefined();
  // No profile was stored, so migration 5 makes one with pictures alone; `isLoaded` comes from the
  // initial slice, into which the stored details are merged.
  expect(profile).toMatchObject({ details: { isLoaded: false, cachedImages: { avatar: { url: '' } } } });
});

test('from version 3 on, flags go and missing pictures are filled in', () => {
  const avatar = { updatedOn: '2021-01-01', url: 'https://pictures.example/anna.jpg' };
  const stored = {
    feature_flags: { flags: {} },
    profile: { onboarding: 1, details: { cachedImages: { avatar } } },
  };
  // Runs the last two migrations by hand, as for a state of version 3: 4 drops `feature_flags`, 5
  // keeps the given avatar and adds only the wallpaper.
  const migrated = [4, 5].reduce((slices: Slice, version) => migrations[version]!(slices), stored);
  expect(migrated).toEqual({
    profile: {
      onboarding: 1,
      details: { cachedImages: { avatar, wallpaper: { updatedOn: null, url: '' } } },
    },
  });
});

test('a state of a newer version is taken as it is', async () => {
  // Version 9 is above the 5 in `savedRules`, so no migration applies.
  leave(9, { user: { cueCount: 7 } });
  expect((await startApp()).getSlices().user).toMatchObject({ cueCount: 7 });
});
