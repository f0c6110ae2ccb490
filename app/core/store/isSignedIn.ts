// Selector for whether the user is signed in, for features below `profile`, which can't import its slice.
import type { RootState } from './state';

export function isSignedIn({ profile }: Partial<RootState>): boolean {
  const details = profile?.details;
  return !!details?.isLoaded && !!details.data && !details.data.isAnonymous;
}
