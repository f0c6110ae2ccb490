import { render, screen } from '@testing-library/react-native';
import { fakeDevice } from '@/platform/device/index.fake';
import { describeSettings } from './describeSettings';
import { SettingsView, type SettingsViewProps } from './SettingsView';

const press = () => {};

const settings: SettingsViewProps = {
  ...describeSettings({ campusName: 'Harbour', categories: [{ name: 'Sundays', selected: true }] }),
  appPrimaryColor: '#1164B0',
  profileEnabled: true,
  signedIn: false,
  signOutInProgress: false,
  userName: 'Hannah Marsh',
  avatar: '',
  networkStatus: true,
  isMultiTenant: true,
  tenantName: 'Lighthouse',
  logoUrl: '',
  tenantDefaultAppIconId: null,
  showCampusSelector: true,
  pnStatus: 'ON',
  signOut: press,
  disconnectTenant: press,
  handleRevertIcon: press,
  openPushCategoryModal: press,
  navigateToSignIn: press,
  navigateToEditProfile: press,
  navigateToTenantList: press,
  navigateToCampusList: press,
  navigateToDiagnostics: press,
  navigateToPrivacy: press,
  navigateToTerms: press,
  navigateToCloseProfile: press,
};

afterEach(fakeDevice.reset);

const oneChurch = { isMultiTenant: false, tenantName: null, disconnectTenant: null };
const noCategories = describeSettings({ categories: [] });

test.each<[string, Partial<SettingsViewProps>, shown: string[], absent: string[]]>([
  [
    'a guest',
    {},
    ['Sign in to edit your profile', 'This is your current church', 'Sundays', 'Sign in or Register'],
    ['Delete profile', 'Revert app icon'],
  ],
  [
    'a guest offline',
    { networkStatus: false },
    ['Connect to the internet to sign in'],
    ['Sign in or Register'],
  ],
  [
    'a member offline',
    { signedIn: true, networkStatus: false },
    ['Edit your profile', 'Delete profile', 'Sign out'],
    [],
  ],
  [
    'a church without profiles',
    { profileEnabled: false },
    ['CHURCH SETTINGS'],
    ['My profile', 'Sign in or Register'],
  ],
  [
    'a member in a church without profiles',
    { profileEnabled: false, signedIn: true },
    ['Delete profile', 'Sign out'],
    ['Edit your profile'],
  ],
  ['an app for one church', oneChurch, ['Harbour'], ['This is your current church', 'Disconnect Lighthouse']],
  [
    'an app for one church without a choice',
    { ...oneChurch, ...noCategories, showCampusSelector: false },
    ['APP SETTINGS'],
    ['CHURCH SETTINGS'],
  ],
  ['a phone without notifications', { pnStatus: 'OFF' }, ['Notification categories'], ['Sundays']],
])('%s', (_, changes, shown, absent) => {
  render(<SettingsView {...settings} {...changes} />);
  for (const text of shown) screen.getByText(text);
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});

test('only an iPhone whose church brings an icon can revert it', () => {
  fakeDevice.set({ os: 'ios' });
  const { rerender } = render(<SettingsView {...settings} />);
  expect(screen.queryByText('Revert app icon')).toBeNull();
  rerender(<SettingsView {...settings} tenantDefaultAppIconId="icon-1" />);
  screen.getByText('Revert app icon');
});

test.each([
  [[true, true], 'Multiple'],
  [[false, true], 'Slipway'],
  [[false, false], ''],
])('with the categories %j chosen, the row says "%s"', (chosen, subtitle) => {
  const categories = ['Sundays', 'Slipway'].map((name, index) => ({ name, selected: chosen[index]! }));
  expect(describeSettings({ categories }).pushCategorySubtitle).toBe(subtitle);
});

test('a long campus name ends after a whole word', () => {
  const { truncatedCampusName } = describeSettings({
    campusName: 'North Campus Downtown Location',
    categories: [],
  });
  expect(truncatedCampusName).toBe('North Campus...');
});
