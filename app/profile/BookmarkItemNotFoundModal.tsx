// Tells that a bookmarked item no longer exists, and removes its bookmark.
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { BookmarkItemNotFoundPopup } from '@/app/design/popups/BookmarkItemNotFoundPopup';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { removeBookmark } from '@/app/giving/bookmarks/changeBookmark';
import { closeModal } from '@/app/navigation/modalSteps';
import type { ScreenProps } from '@/app/navigation/routes';

export function BookmarkItemNotFoundModal({ route }: ScreenProps<'BookmarkItemNotFoundModal'>) {
  const dispatch = useAppDispatch();
  const bookmark = route.params?.bookmark;
  return (
    <BookmarkItemNotFoundPopup
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      onPressOK={() => {
        if (bookmark) void dispatch(removeBookmark({ id: bookmark.id, itemUuid: bookmark.target.itemUuid }));
        closeModal('BookmarkItemNotFoundModal');
      }}
    />
  );
}
