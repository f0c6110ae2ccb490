// Each @ts-expect-error fails the type check as soon as its line compiles.
import type { Feature } from '@/app/core/store/feature';
import { showModalRoute } from './navigation';
import { navigationService } from './navigationService';
import { navigateToScreen, openAtOnce } from './openContent';

const NeedsUuid = (_: { route: { params: { uuid: string } } }) => null;

test('route names and params are checked by the compiler', () => {
  navigationService.navigate('Onboarding');
  // @ts-expect-error: misspelt
  navigationService.navigate('Onbaording');
  // @ts-expect-error: takes no params
  navigationService.navigate('Onboarding', { tabKey: 'MY_LIST' });
  // @ts-expect-error: needs params
  navigationService.navigate('SplashScreen');
  // @ts-expect-error: misspelt
  showModalRoute('ErorModal');
  // @ts-expect-error: the params of another route
  showModalRoute('ErrorModal', { uuid: 'a' });
  // @ts-expect-error: misspelt
  openAtOnce('key', 'ProfilScreen');

  const navigation = { push: jest.fn() };
  // @ts-expect-error: no such tab
  navigateToScreen(navigation, 'ProfileScreen', { tabKey: 'MY_LSIT' });
  navigateToScreen(navigation, 'ProfileScreen', { tabKey: 'MY_LIST' });
  expect(navigation.push).toHaveBeenLastCalledWith('ProfileScreen', { tabKey: 'MY_LIST' });

  [
    // @ts-expect-error: misspelt
    { modals: { Onbaording: () => null } },
    // @ts-expect-error: the route has no such params
    { screens: { SettingsScreen: NeedsUuid } },
  ] satisfies Feature[];
});
