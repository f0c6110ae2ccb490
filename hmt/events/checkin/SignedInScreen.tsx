import { type ReactNode, useEffect } from 'react';
import { useIsLoggedIn } from '@/hmt/core/records/currentUser';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { CheckinRoute } from './routes';

/** Around every screen but the first: when the user signs out, no code or barcode of theirs stays behind. */
export function SignedInScreen({ children }: { children: ReactNode }) {
  const isLoggedIn = useIsLoggedIn();
  const navigation = useNavigation();
  useEffect(() => {
    if (!isLoggedIn) navigation.reset({ index: 0, routes: [{ name: CheckinRoute.FamilyMembers }] });
  }, [isLoggedIn, navigation]);
  return isLoggedIn && children;
}
