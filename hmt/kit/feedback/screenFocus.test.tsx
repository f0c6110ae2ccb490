import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Modal } from '@/hmt/kit/modal/Modal';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { noop } from '@/lib/noop';
import { fakeAppearance } from '@/platform/appearance/index.fake';
import { useStatusBar } from './useStatusBar';

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    FocusPicture: undefined;
    FocusNext: undefined;
  }
}

function Picture() {
  useStatusBar({ barStyle: 'light-content' });
  return (
    <Modal isVisible onClose={noop}>
      <KitText>opened</KitText>
    </Modal>
  );
}

const Stack = createStackNavigator([
  ['FocusPicture', Picture],
  ['FocusNext', () => <KitText>next</KitText>],
]);

test("a screen's open modal and its status bar go while another screen covers it", async () => {
  jest.useFakeTimers();
  const container = createNavigationContainerRef<ParamListBase>();
  const settle = () => act(async () => jest.advanceTimersByTime(1000));
  const shown = () => [screen.queryByText('opened') !== null, fakeAppearance.statusBar.style];
  const { unmount } = render(
    <NavigationContainer ref={container}>
      <Stack />
    </NavigationContainer>,
  );
  await settle();
  expect(shown()).toEqual([true, 'light']);
  act(() => container.navigate('FocusNext'));
  await settle();
  expect(shown()).toEqual([false, undefined]);
  act(() => container.goBack());
  await settle();
  expect(shown()).toEqual([true, 'light']);
  unmount();
  expect(fakeAppearance.statusBar.style).toBeUndefined();
  jest.useRealTimers();
});
