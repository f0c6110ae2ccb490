import { combineReducers } from '@reduxjs/toolkit';
import { global, networkStatusChange, setIsMultiTenant } from '@/app/core/store/global';
import type { RootState } from '@/app/core/store/state';
import { settings, settingsInit } from '@/app/design/church/settingsSlice';
import { pushCategoryReducer } from '@/app/messages/categories/pushCategories';
import {
  profileReducer,
  setCreateProfileInProgress,
  setUserCompletedProfileOnboarding,
} from '@/app/profile/profile';
import type { Campus } from '@/app/storage/content/rows';
import * as campus from '@/app/tenant/campus';
import * as entitlements from '@/app/tenant/entitlements';
import type { Tenant } from '@/app/tenant/record';
import { setActiveTenant, tenantReducer } from '@/app/tenant/tenant';
import * as due from './onboardingDue';

const reducer = combineReducers({
  tenant: tenantReducer,
  campus: campus.campusReducer,
  profile: profileReducer,
  global,
  settings,
  push_category: pushCategoryReducer,
});
type Action = Parameters<typeof reducer>[1];

const after = (...actions: Action[]) =>
  actions.reduce(reducer, reducer(undefined, { type: 'start' })) as unknown as RootState;

const campuses = [
  { uuid: 'south', name: 'South', position: 2, giving_link: 'https://give.example' },
  { uuid: 'north', name: 'North', position: 1 },
] as Campus[];

const enter = (more: Partial<Tenant> = {}) =>
  setActiveTenant({ tenantId: 'grace', name: 'Grace', campuses: [], pushCategories: [], ...more } as never);

const switchOn = (id: string) => settingsInit([{ id, val: 'true', val_type: 'boolean', enabled: true }]);

test('a campus is chosen for each church, and counts for as long as the church has it', () => {
  const chosen = [enter(), campus.setCampuses(campuses), campus.selectCampusWithTenant('south', 'grace')];
  expect(campus.getSelectedCampusName(after(...chosen))).toBe('South');
  expect(campus.getCampusGivingLink(after(...chosen))).toBe('https://give.example');

  const elsewhere = after(...chosen, enter({ tenantId: 'lighthouse' }));
  expect(campus.getSelectedCampusUuid(elsewhere)).toBe('');

  const closed = after(...chosen, campus.setCampuses(campuses.slice(1)));
  expect(campus.getSelectedCampusUuid(closed)).toBe('');
  expect(due.getShowCampusSelectorOnStartup(closed)).toBe(true);

  const back = after(...chosen, campus.clearCampuses(), campus.setCampuses(campuses));
  expect(campus.getSelectedCampusUuid(back)).toBe('south');
  expect(campus.getSelectedCampusUuid(after(...chosen, campus.removeCampus('grace')))).toBe('');
});

test('campuses are sorted by position, and a missing list is an empty one', () => {
  const state = after(campus.setCampuses(campuses), campus.setUnfinalizedCampus(campuses[0]!));
  expect(campus.getAllCampusesSorted(state).map(({ name }) => name)).toEqual(['North', 'South']);
  expect(campus.getShowCampusSelector(after(campus.setCampuses(campuses), campus.setCampuses()))).toBe(false);
  expect(campus.getUnfinalizedCampus(state)).toEqual(campuses[0]);
  expect(campus.getUnfinalizedCampus(after(campus.selectCampusWithTenant('south', 'grace')))).toBeNull();
});

test.each([
  [['APP_CHMS'], { hmt: true }],
  [['APP_MY_LIST'], { list: true, tabs: true }],
  [['APP_PN_BASIC'], { push: true, tabs: true }],
  [['APP_MY_GIVING'], { tabs: true }],
  [['APP_MY_GIVING', 'app.profile.my_giving.enabled'], { giving: true, tabs: true }],
  [[], {}],
])('with %j a church has %j', (keys, shown) => {
  const organization = { entitlements: keys.map(key => ({ key })) };
  const state = after(enter({ organization }), ...keys.map(switchOn));
  expect({
    hmt: entitlements.shouldShowHMTModules(state),
    list: entitlements.shouldShowMyList(state),
    push: entitlements.shouldShowPushNotification(state),
    giving: entitlements.shouldShowMyGiving(state),
    tabs: entitlements.shouldShowTabs(state),
  }).toEqual({ hmt: false, list: false, push: false, giving: false, tabs: false, ...shown });
});

describe('the steps before a church opens', () => {
  const news = { uuid: 'news', name: 'News', position: 1 };
  const steps = (state: ReturnType<typeof after>) =>
    [
      due.getShowCampusSelectorOnStartup(state) && 'campus',
      due.getShowPushCategoriesSelectorOnStartup(state) && 'notifications',
      due.displayCreateProfileCtaInOnboarding(state) && 'profile',
    ].filter(Boolean);
  const withProfiles = [switchOn('app.profile.enabled'), networkStatusChange(true)];

  test.each([
    ['a campus is to be chosen', [enter(), campus.setCampuses(campuses)], ['campus']],
    ['notifications are to be chosen', [enter({ pushCategories: [news] })], ['notifications']],
    [
      'a campus is to be chosen, by somebody without a profile',
      [enter(), campus.setCampuses(campuses), ...withProfiles],
      ['campus', 'profile'],
    ],
    [
      'a campus is to be chosen, by somebody who has done with the profile',
      [enter(), campus.setCampuses(campuses), ...withProfiles, setUserCompletedProfileOnboarding()],
      ['campus'],
    ],
    ['a profile is being created', [enter(), setCreateProfileInProgress()], ['profile']],
    [
      'the only church of the app has campuses',
      [setIsMultiTenant(false), campus.setCampuses(campuses)],
      ['campus'],
    ],
    ['only the profile is missing', [enter(), ...withProfiles], []],
    ['no church is active', [campus.setCampuses(campuses)], []],
  ])('when %s', (_, actions, expected) => {
    const state = after(...actions);
    expect(steps(state)).toEqual(expected);
    expect(due.getTenantRequiresOnboarding(state)).toBe(expected.length > 0);
  });
});
