// Turns a feature's registered route into a stack screen.
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import type { Screen, ScreenLook, ScreenOptions } from '@/app/core/store/feature';
import type { OptionsFor } from '@/app/navigation/headers/headerOptions';
import { PlaceholderScreen } from '@/app/navigation/PlaceholderScreen';

interface StackScreen {
  // biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own
  component: ComponentType<any>;
  options(screen: OptionsFor): StackNavigationOptions;
}

/** What the feature says of the header goes before the options that go with the screen's name. */
export function screenOf(
  screen: Screen = PlaceholderScreen,
  named: ScreenOptions = {},
  colors: Pick<ScreenLook, 'theme' | 'bars'>,
): StackScreen {
  const { screen: component, options } = 'screen' in screen ? screen : { screen, options: {} };
  return {
    component,
    options(look) {
      const resolve = (given: ScreenOptions) =>
        typeof given === 'function' ? given({ ...look, ...colors }) : given;
      return { ...resolve(named), ...resolve(options) };
    },
  };
}
