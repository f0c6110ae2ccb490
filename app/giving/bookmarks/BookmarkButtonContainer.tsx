// Connects a bookmark button to the user's bookmarks. Home shows it at start-up, so it can't import the GraphQL library.
import { type ReactNode, useContext, useMemo, useSyncExternalStore } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { closeBottomToast } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { BookmarkCueContext } from '@/app/design/buttons/BookmarkCueContext';
import { useClient } from '@/app/giving/graphql/client';
import { throttle } from '@/lib/async/throttle';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { type BookmarkInputs, createBookmarkId } from './bookmarkInputs';
import { addBookmark, removeBookmark } from './changeBookmark';

/**
 * `inputs.target` identifies the bookmark. The button's looks are left to `renderButton`, which is
 * called during each render.
 */
interface Props {
  applicationUuid: string;
  inputs: BookmarkInputs;
  renderButton(button: { isBookmarked: boolean; onPress(): void }): ReactNode;
}

export function BookmarkButtonContainer({ applicationUuid, inputs, renderButton }: Props) {
  const dispatch = useAppDispatch();
  const signedIn = useAppSelector(isSignedIn);
  const { showCue } = useContext(BookmarkCueContext);
  const { itemUuid, itemFeedGuid } = inputs.target;
  const id = createBookmarkId(applicationUuid, itemUuid, itemFeedGuid);
  // The hook must stand before `&&`: behind `signedIn` it would be skipped for some renders, which
  // React forbids. Signed out, nothing counts as bookmarked.
  const isBookmarked = useIsBookmarked(applicationUuid, itemUuid, itemFeedGuid) && signedIn;

  // Adding and removing have a throttle each, so a removal right after an addition isn't dropped.
  const add = useThrottledFor(id, () => void dispatch(addBookmark(applicationUuid, inputs)));
  const remove = useThrottledFor(id, () => {
    dispatch(closeBottomToast());
    void dispatch(removeBookmark({ id, itemUuid }));
  });

  // Signed out, a press changes no bookmark. The cue gets the inputs of the item that was pressed.
  function inviteToSignIn() {
    showCue(inputs);
    Analytics.saveEvent({ event: 'BookmarkProfileCueShown' });
  }

  const toggle = isBookmarked ? remove : add;
  return renderButton({ isBookmarked, onPress: signedIn ? toggle : inviteToSignIn });
}

/** Re-renders only when this bookmark comes or goes. */
function useIsBookmarked(applicationUuid: string, itemUuid: string, itemFeedGuid?: string | null): boolean {
  const client = useClient();
  // Without a client the button shows as not bookmarked; when one arrives, the watch starts. The
  // dependencies are the single ids, as a new `inputs` object on each render would otherwise start
  // a new watch.
  const { read, subscribe } = useMemo(
    () => client?.watchIsBookmarked({ applicationUuid, itemUuid, itemFeedGuid }) ?? notBookmarked,
    [client, applicationUuid, itemUuid, itemFeedGuid],
  );
  // React compares the results of `read`, and since they are booleans, a notification that doesn't
  // flip the value causes no rendering.
  return useSyncExternalStore(subscribe, read);
}

/**
 * One constant, so that `subscribe` keeps its identity and React doesn't subscribe anew.
 */
const notBookmarked = { read: () => false, subscribe: () => () => {} };

/**
 * In milliseconds.
 */
const pressWait = 1000;

/** A recycled list cell goes on to another bookmark, whose first press must count. */
function useThrottledFor(bookmarkId: string, press: () => void) {
  // The throttle has to outlive a render, as a new one would have forgotten the last press.
  // `bookmarkId` isn't used inside the memo; it is there only to replace the throttle.
  const latest = useStableCallback(press);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each bookmark has its own throttle
  return useMemo(() => throttle(latest, pressWait), [latest, bookmarkId]);
}
