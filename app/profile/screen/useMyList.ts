// Connects the profile's MY LIST tab to the store.
import { useState } from 'react';
import { shareContent } from '@/app/content/actions/shareContent';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getIsProfileEnabled, getSettings } from '@/app/design/church/settingsSlice';
import { updateItemBookmarkStatus } from '@/app/giving/bookmarks/bookmarks';
import type { MyListProps } from '@/app/giving/bookmarks/MyList';
import { getDownloadsList } from '@/app/media/downloads/audioDownloads';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { ContentNavigator, navigateToScreen } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { ProfileCreationSource } from '@/app/profile/names';
import { setCreateProfileSource } from '@/app/profile/user';
import { shouldShowMyList } from '@/app/tenant/entitlements';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import type { ProfileData } from './SignedInProfileData';

/**
 * Joins the bookmarks that the screen has loaded with the actions a card can trigger. The card
 * actions are made once and keep their identity, and those that depend on the current render reach
 * it through `useStableCallback`. Without `data` the bookmark props are undefined, which stands
 * for no answer yet rather than an empty list.
 */
export type MyListTabProps = Omit<MyListProps, 'header' | 'signedIn' | 'appPrimaryColor'>;

export function useMyList(
  navigation: ScreenNavigation,
  data: ProfileData | undefined,
  openSignIn: () => void,
): MyListTabProps {
  const dispatch = useAppDispatch();
  const tab = useAppSelector(getActiveTabRoute);
  const profile = {
    isProfileEnabled: useAppSelector(getIsProfileEnabled),
    shouldShowMyList: useAppSelector(shouldShowMyList),
  };
  // The initializer runs on the first render only, so one navigator serves the screen for as long
  // as it is mounted.
  const [content] = useState(() => new ContentNavigator(navigation, profile));

  // They must stay the same, or every card would re-render with the screen.
  const onOpenCard = useStableCallback<Parameters<MyListProps['onOpenCard']>, void>(({ uuid, bookmark }) => {
    const { target, snapshot } = bookmark;
    // `uuid` is the item's uuid in the present content and wins over the saved one. A bookmark
    // saved for A whose item is now B opens B; if no match is known, A is tried.
    content.open(tab, {
      uuid: uuid ?? target.itemUuid,
      type: 'item',
      source: 'profile',
      name: snapshot.title,
      parent: target.containerUuid,
      icon: '',
      position: 0,
    });
  });
  // Adding and removing differ only in the flag. The bookmark keeps its `id`, so switching one off
  // and on again concerns the same bookmark.
  const setIsBookmarked = useStableCallback((id: string, itemUuid: string, isBookmarked: boolean) => {
    dispatch(updateItemBookmarkStatus({ id, itemUuid }, isBookmarked));
  });
  // Kept in state so that the arrow functions are created once; plain ones in the returned object
  // would be new on each render.
  const [actions] = useState(() => ({
    onOpenCard,
    onAddBookmark: (id: string, itemUuid: string) => setIsBookmarked(id, itemUuid, true),
    onRemoveBookmark: (id: string, itemUuid: string) => setIsBookmarked(id, itemUuid, false),
    // Shares under the same uuid that opening the card would use. Nothing waits for the result.
    onShareItem: ({ uuid, bookmark, shareProperties }: Parameters<MyListProps['onShareItem']>[0]) =>
      void shareContent({ item: uuid ?? bookmark.target.itemUuid, uuids: shareProperties }),
    onShowItemNotFoundModal: (bookmark: Parameters<MyListProps['onShowItemNotFoundModal']>[0]) =>
      navigation.navigate('BookmarkItemNotFoundModal', { bookmark }),
    onPressDownloads: () => navigateToScreen(navigation, 'DownloadsScreen'),
  }));

  return {
    ...actions,
    bookmarks: data?.myList.entries,
    areBookmarksIncomplete: data?.myList.isIncomplete,
    haveBookmarksFailed: data?.myList.hasFailed,
    onTryAgain: data?.myList.tryAgain,
    onMissItem: data?.myList.findItem,
    // Made anew on each render, unlike the actions above, so it calls the current `openSignIn`.
    // The source is stored first, for the sign-in to find.
    onSignIn() {
      dispatch(setCreateProfileSource(ProfileCreationSource.PROFILE_MYLIST_CTA));
      openSignIn();
    },
    audioDownloads: useAppSelector(getDownloadsList),
    settings: useAppSelector(getSettings),
  };
}
