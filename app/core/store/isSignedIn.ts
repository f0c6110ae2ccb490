// Whether a member is signed in, for the features that lie below `profile` and can't import its slice.
import type { RootState } from './state';

export function isSignedIn({ profile }: Partial<RootState>): boolean {
  const details = profile?.details;
  return !!details?.isLoaded && !!details.data && !details.data.isAnonymous;
}
