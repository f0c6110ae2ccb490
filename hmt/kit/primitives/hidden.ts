import type { ViewProps } from 'react-native';

/** For a view that stays rendered while nobody should see it: it can neither be read out nor be used by keyboard. */
export const getHiddenProps = (isHidden: boolean): ViewProps => ({
  'aria-hidden': isHidden || undefined,
  importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
  // Only browsers know this one: it keeps the keyboard out.
  ...({ inert: isHidden } as ViewProps),
});
