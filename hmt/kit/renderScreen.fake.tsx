// Test setup: renders a view as a screen of the module, in a stack with a second screen. The clock is Jest's fake one.
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createStackNavigator } from './navigation/createStackNavigator';
import { renderInModule } from './renderInModule.fake';

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    TestedScreen: undefined;
    NextScreen: undefined;
  }
}

/** Lets requests, animations and debounced calls end. */
export const settle = () => act(async () => jest.advanceTimersByTimeAsync(1000));

let tested: ReactNode;
const Stack = createStackNavigator([
  ['TestedScreen', () => tested],
  ['NextScreen', () => null],
]);
const container = createNavigationContainerRef<ParamListBase>();

export async function renderScreen(view: ReactNode, options?: Parameters<typeof renderInModule>[1]) {
  tested = view;
  const module = renderInModule(
    <NavigationContainer ref={container}>
      <Stack />
    </NavigationContainer>,
    options,
  );
  await settle();
  return module;
}

export async function openNextScreen() {
  act(() => container.navigate('NextScreen'));
  await settle();
}

export async function goBack() {
  act(() => container.goBack());
  await settle();
}
