/*
 * Shows what people see in the different stages of signing in, from loading to a failed profile
 * sync. Most stories render the same members-only view and differ just in the auth state, and some
 * also set isGated. The popup story stands apart: it needs no auth state and opens by itself.
 */
import type { StoryFunction } from '@/catalogue/engine/stories';
import { AppAuthErrorType, type AppAuthState } from '@/hmt/core/auth/appAuth';
import { Button } from '@/hmt/kit/buttons/Button';
import { useModal } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ProfileSyncingPopup } from '@/hmt/kit/shell/ProfileSyncingPopup';
import { SignInRequiredView } from '@/hmt/kit/shell/SignInRequiredView';
import { useMount } from '@/lib/hooks/useMount';
import { moduleStories } from './moduleStories';

const title = 'Church management|Sign-in';

const Members = () => (
  <SignInRequiredView text="To use Check-In, you must have a profile so we can properly show events or serving assignments.">
    <KitText padding>Only members see this.</KitText>
  </SignInRequiredView>
);

function SyncingPopup() {
  const { render, open } = useModal(ProfileSyncingPopup);
  // Opens the popup as soon as the story mounts; the button opens it again after it has been
  // closed. The void drops what open returns.
  useMount(() => void open());
  return (
    <Box padding>
      <Button onPress={open} text="Join group" />
      {render()}
    </Box>
  );
}

/**
 * Without overrides the status is SUCCESS, with no error and no sync under way. A given field
 * replaces its default.
 */
const auth = (appAuth: Partial<AppAuthState>) => ({
  state: { appAuth: { status: 'SUCCESS' as const, error: null, isProfileSyncing: false, ...appAuth } },
});

/**
 * Failures share one message, so what differs between these stories is the error type.
 */
const failed = (type: string) => ({
  ...auth({ status: 'FAILURE', error: { type, message: 'The church has left the service.' } }),
  isGated: true,
});

/**
 * State and isGated belong to a whole call, so each story that needs its own has a separate call
 * under the shared title.
 */
export const signInStories: StoryFunction[] = [
  moduleStories(title, { Visitor: Members }, auth({})),
  moduleStories(title, { 'Signing in': Members }, auth({ status: 'LOADING' })),
  moduleStories(
    title,
    { 'Profile syncing': Members },
    auth({ status: 'REFRESHING', isProfileSyncing: true }),
  ),
  moduleStories(title, { 'Syncing popup': SyncingPopup }),
  moduleStories(title, { 'Shell loading': Members }, { ...auth({ status: 'LOADING' }), isGated: true }),
  moduleStories(title, { 'Shell without a token': Members }, { ...auth({}), isGated: true }),
  moduleStories(title, { 'Profile denied': Members }, failed(AppAuthErrorType.ProfileDenied)),
  moduleStories(title, { 'Church inactive': Members }, failed(AppAuthErrorType.OrgSyncInactive)),
  moduleStories(title, { 'Never synced': Members }, failed(AppAuthErrorType.ProfileSyncTimedOut)),
];
