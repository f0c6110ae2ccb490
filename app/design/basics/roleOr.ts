import { featureFlags } from '@/app/core/config/flags';

/** A theme color by role, or the fixed fallback for an app without dark mode. */
export const roleOr = <Fixed extends string | undefined>(role: string, fixed: Fixed): string | Fixed =>
  featureFlags.DARK_MODE() ? role : fixed;
