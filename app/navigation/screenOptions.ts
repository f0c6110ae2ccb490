// The usual headers, for the `options` of a screen in `feature.ts`.
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { OptionsContext } from '@/app/core/store/feature';
import { getModalNavigationOptions, screenWithBackButton } from './headers/headerOptions';

type Context = Omit<OptionsContext, 'route'>;

/** For a modal: a close button and no title. */
export const closeHeader = ({ theme, navigation }: Context): StackNavigationOptions => ({
  ...getModalNavigationOptions(theme)({ navigation }),
  headerShown: true,
});

/** For a screen inside a tab: a back arrow and a title. */
export const backHeader =
  (title: string) =>
  ({ bars, navigation }: Context): StackNavigationOptions =>
    screenWithBackButton(bars, title)({ navigation });
