import type { NavigationAction } from '@react-navigation/native';

/** Marks a link's own step: while one is followed, the tabs ignore all others. */
export const allowDeepLinkingNavigation = <Action extends NavigationAction>(action: Action) => ({
  ...action,
  allowDeepLinkingNavigation: true,
});
