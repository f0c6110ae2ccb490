import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { HMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { NavigationState } from '@/hmt/kit/navigation/NavigationState';
import { stackModalOptions } from '@/hmt/kit/navigation/routes';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { back } from '@/platform/back/index.fake';
import { fakeNetwork } from '@/platform/network/index.fake';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    HeaderFirst: undefined;
    HeaderPushed: undefined;
    HeaderModal: undefined;
  }
}

let header: ScreenHeaderProps = {};

const First = () => (
  <>
    <ScreenHeader {...header} title="First" />
    <Touchable accessibilityLabel="push" onPress={useRoute('HeaderPushed')} />
    <Touchable accessibilityLabel="present" onPress={useRoute('HeaderModal')} />
  </>
);
const Pushed = () => <ScreenHeader {...header} title="Pushed" />;

const Stack = createStackNavigator([
  ['HeaderFirst', First],
  ['HeaderPushed', Pushed],
  ['HeaderModal', Pushed, stackModalOptions],
]);

const settle = () => act(async () => jest.advanceTimersByTime(500));

async function open(props: ScreenHeaderProps, isBackEnabled = false, button?: string) {
  header = props;
  const renderProfileButton = () => <KitText>profile</KitText>;
  render(
    <HMTModuleInstanceContext value={{ isBackEnabled, moduleName: 'Groups', renderProfileButton }}>
      <NavigationContainer>
        <Stack />
      </NavigationContainer>
    </HMTModuleInstanceContext>,
  );
  if (button) fireEvent.press(screen.getByLabelText(button));
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers();
  NavigationState.isNavigating = false;
});
afterEach(() => jest.useRealTimers());

test.each<[string, ScreenHeaderProps, boolean, string | undefined, string[]]>([
  ['the first screen', {}, false, undefined, ['profile']],
  ['the first screen of a pushed stack', {}, true, undefined, ['Back']],
  ['the first screen with a forced button', { forceBackEnabled: true }, false, undefined, ['Back']],
  ['a pushed screen', {}, false, 'push', ['Back']],
  ['a modal screen', {}, false, 'present', ['Close']],
  ['a pushed screen without a back icon', { backIcon: null }, false, 'push', []],
  ['a pushed screen with an empty left slot', { leftActions: null }, false, 'push', []],
])('the header of %s', async (_, props, isBackEnabled, button, shown) => {
  await open(props, isBackEnabled, button);
  const found = ['Back', 'Close'].filter(name => screen.queryByRole('button', { name }));
  if (screen.queryByText('profile')) found.push('profile');
  expect(found).toEqual(shown);
});

test('a screen stays when onBack resolves to false, also for the back key', async () => {
  const onBack = jest.fn(async (): Promise<boolean> => false);
  await open({ onBack }, false, 'push');
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await settle();
  expect(back.press()).toBe(true);
  await settle();
  expect(onBack).toHaveBeenCalledTimes(2);
  expect(screen.getByText('Pushed')).toBeTruthy();

  onBack.mockResolvedValue(true);
  back.press();
  await settle();
  expect(screen.queryByText('Pushed')).toBeNull();
});

test('the offline banner goes with the next report', async () => {
  fakeNetwork.connect(false);
  await open({});
  expect(screen.getByText('No Internet Connection')).toBeTruthy();
  act(() => fakeNetwork.connect(true));
  expect(screen.queryByText('No Internet Connection')).toBeNull();
});
