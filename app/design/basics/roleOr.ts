import { featureFlags } from '@/app/core/config/flags';

/** For the few places where an app without dark mode has another color than the theme's role. */
export const roleOr = <Fixed extends string | undefined>(role: string, fixed: Fixed): string | Fixed =>
  featureFlags.DARK_MODE() ? role : fixed;
