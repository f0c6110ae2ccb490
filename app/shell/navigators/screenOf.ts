// Turns a feature's registration into the props of a Stack.Screen.
import type { ComponentType } from 'react';
import type { OptionsContext, ScreenConfig } from '@/app/core/store/feature';
import type { OptionsFor } from '@/app/navigation/headers/headerOptions';

export function screenOf(
  { screen, options = {} }: ScreenConfig,
  colors: Pick<OptionsContext, 'theme' | 'bars'>,
) {
  return {
    // Names, params and screens were matched by the compiler where they were registered.
    component: screen as ComponentType,
    options:
      typeof options === 'function'
        ? (props: OptionsFor) => options({ ...props, ...colors } as OptionsContext)
        : options,
  };
}
