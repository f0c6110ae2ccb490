// The routes of the check-in stack.
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';

export const CheckinRoute = {
  FamilyMembers: 'CheckinFamily',
  TextNotifications: 'CheckinTextNotifications',
  PrecheckSuccess: 'CheckinPrecheckSuccess',
  CheckinSuccess: 'CheckinSuccess',
} as const satisfies Record<string, ModuleRouteName>;

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    CheckinFamily: undefined;
    CheckinTextNotifications: undefined;
    CheckinPrecheckSuccess: undefined;
    CheckinSuccess: {
      /** Shows a plain list, opened from the family's screen. */
      showCurrentlyCheckedIn?: boolean;
    };
  }
}
