// What the inbox opens over the profile screen: the category sheet, the bulk menu and its confirmation.
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { nameMirror } from '@/app/core/store/nameMirror';
import type { RootState } from '@/app/core/store/state';
import { SheetList } from '@/app/design/lists/SheetList';
import { ConfirmDeleteAllPopup } from '@/app/design/popups/ConfirmDeleteAllPopup';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import {
  applyPushCategoryChange,
  getCategoriesUpdated,
  getCategoryModalOpen,
  togglePushCategory,
} from '@/app/messages/categories/pushCategories';
import { SheetChips } from '@/app/messages/categories/SheetChips';
import {
  closeMessageActionMenu,
  getActionMenuOpen,
  markAllMessagesAsRead,
  softDeleteAllMessages,
} from '@/app/messages/inbox/messages';
import {
  closeConfirmDeleteAllModal,
  getConfirmDeleteModalVisible,
  openConfirmDeleteAllModal,
} from '@/app/profile/modal';
import { back } from '@/platform/back';

export const MessageBulkOption = nameMirror('MARK_ALL_AS_READ', 'DELETE_ALL');

const bulkOptions = [
  { label: 'Mark all as read', value: MessageBulkOption.MARK_ALL_AS_READ },
  { label: 'Delete all', value: MessageBulkOption.DELETE_ALL },
];

/** The screen hides its header meanwhile, so that the overlay covers all of it. */
export const isInboxOverlayOpen = (state: RootState) =>
  getCategoryModalOpen(state) || getActionMenuOpen(state) || getConfirmDeleteModalVisible(state);

export function InboxOverlays() {
  const dispatch = useAppDispatch();
  const color = useAppSelector(getAppPrimaryColor);
  const categories = useAppSelector(getCategoriesUpdated);
  const isChoosingCategories = useAppSelector(getCategoryModalOpen);
  const isMenuOpen = useAppSelector(getActionMenuOpen);
  const isConfirming = useAppSelector(getConfirmDeleteModalVisible);

  // Otherwise the back key would leave the screen behind the popup, and the next visit would begin with it.
  useEffect(() => {
    if (!isConfirming) return undefined;
    return back.subscribe(() => {
      dispatch(closeConfirmDeleteAllModal());
      return true;
    });
  }, [dispatch, isConfirming]);

  function selectBulkOption(option: string) {
    dispatch(closeMessageActionMenu());
    if (option === MessageBulkOption.MARK_ALL_AS_READ) dispatch(markAllMessagesAsRead());
    else if (option === MessageBulkOption.DELETE_ALL) dispatch(openConfirmDeleteAllModal());
    else console.error(`Invalid bulk option: ${option}`);
  }

  function deleteAll() {
    dispatch(closeConfirmDeleteAllModal());
    dispatch(softDeleteAllMessages());
  }

  return (
    <>
      <SheetChips
        isOpen={isChoosingCategories}
        categories={categories}
        color={color}
        onSelect={uuid => dispatch(togglePushCategory(uuid))}
        onDone={() => dispatch(applyPushCategoryChange())}
      />
      <SheetList
        isOpen={isMenuOpen}
        options={bulkOptions}
        color={color}
        height={125}
        noHeader
        scrollEnabled={false}
        onSelect={selectBulkOption}
        onDone={() => dispatch(closeMessageActionMenu())}
      />
      {isConfirming && (
        <ConfirmDeleteAllPopup
          appPrimaryColor={color}
          onCancel={() => dispatch(closeConfirmDeleteAllModal())}
          onConfirm={deleteAll}
        />
      )}
    </>
  );
}
