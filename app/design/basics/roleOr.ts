import { featureFlags } from '@/app/core/config/flags';

/** A colour of the theme, or the fixed one that an app without dark mode has in its place. */
export const roleOr = <Fixed extends string | undefined>(role: string, fixed: Fixed): string | Fixed =>
  featureFlags.DARK_MODE() ? role : fixed;
