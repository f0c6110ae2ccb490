import type { NavigationAction } from '@react-navigation/native';

/**
 * Marks a navigation action as part of a deep link; while one is being followed, the tabs ignore all others.
 */
export const allowDeepLinkingNavigation = <Action extends NavigationAction>(action: Action) => ({
  ...action,
  allowDeepLinkingNavigation: true,
});
