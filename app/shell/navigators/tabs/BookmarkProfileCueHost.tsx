// Shows signed-out users a sign-in cue when they press a bookmark, and remembers the pending bookmark.
import { type ComponentProps, useContext, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { BookmarkCueContext } from '@/app/design/buttons/BookmarkCueContext';
import type { BookmarkCueProvider } from '@/app/design/cues/BookmarkCueProvider';
import { type BookmarkInputs, bookmarkSignIn } from '@/app/giving/bookmarks/bookmarkInputs';
import { getActiveRoute, getActiveTabDeepRoute } from '@/app/navigation/navigation';

type Renderers = Parameters<ComponentProps<typeof BookmarkCueProvider>['render']>[0];

export function BookmarkProfileCueHost({ renderBookmarkProfileCue }: Renderers) {
  const dispatch = useAppDispatch();
  const { hideCue } = useContext(BookmarkCueContext);
  const screen = `${useAppSelector(getActiveRoute)}/${useAppSelector(getActiveTabDeepRoute)}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cue points at a button of the screen it was shown on
  useEffect(() => hideCue(), [screen]);

  return renderBookmarkProfileCue({
    anchor: 'bottom',
    onPress: bookmark => dispatch(bookmarkSignIn(bookmark as BookmarkInputs)),
  });
}
