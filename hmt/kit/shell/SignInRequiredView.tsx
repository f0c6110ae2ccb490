// Shows its children to a signed-in member only, and offers everybody else to sign in.
import type { ReactNode } from 'react';
import { appAuthSelectors } from '@/hmt/core/auth/appAuth';
import { ApiStatus } from '@/hmt/core/entities/status';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { useHMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { useIsLoggedIn } from '@/hmt/core/records/currentUser';
import { useModuleSelector } from '@/hmt/core/store/context';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';

interface Props {
  /** Why a profile is needed. */
  text: string;
  children: ReactNode;
}

/**
 * The checks go from syncing to signed in to signing in, and the offer to sign in is what remains.
 * Children are returned without a header, as they bring their own; the other views add one.
 */
export function SignInRequiredView({ text, children }: Props) {
  const { status, isProfileSyncing } = useModuleSelector(appAuthSelectors.getAll);
  const isLoggedIn = useIsLoggedIn();
  const { moduleName } = useHMTModuleInstanceContext();
  // Must come before the check for a signed-in user: a member whose profile is still syncing can
  // already have a user id, and would otherwise see the children.
  if (isProfileSyncing) {
    return (
      <>
        <ModuleHeader />
        <EmptyState
          icon="RefreshNew"
          iconDiameter={48}
          subtitle="We're experiencing some delay while syncing your profile. This shouldn't take long."
          title="One moment..."
        />
      </>
    );
  }
  // The status doesn't matter here, so a sign-in that runs again doesn't take the screen away from
  // a member.
  if (isLoggedIn) return children;
  // NotStarted doesn't count, so a visitor for whom no sign-in runs gets the offer and not an
  // endless spinner.
  const isSigningIn = status === ApiStatus.Loading || status === ApiStatus.Refreshing;
  return (
    <>
      <ModuleHeader />
      {isSigningIn ? (
        <LoadingIndicator flex size="large" />
      ) : (
        <EmptyState
          actionIcon="SignIn"
          actionOnPress={() => AppConfig.navigateToSignIn()}
          actionText={`sign in to access ${moduleName}`}
          icon="PersonFilled"
          iconDiameter={48}
          subtitle={text}
          title="Create A Profile"
        />
      )}
    </>
  );
}
