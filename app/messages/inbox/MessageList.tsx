// The inbox in the profile screen: a menu above the messages.
import { type ReactElement, useState } from 'react';
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { throttleNavigate } from '@/app/design/buttons/throttleNavigate';
import type { Settings } from '@/app/design/church/settings';
import { profileTabPlaceholderPadding } from '@/app/design/placeholders/ProfileTabPlaceholder';
import { Metrics } from '@/app/design/tokens/metrics';
import type { InboxMessage } from '@/app/storage/userData/message';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { IconMenu, TextMenu } from './MessageListMenu';
import { CaptionedMessageRow } from './MessageRow';
import { MessageRows } from './MessageRows';
import { IllustratedNoMessages, NoMessages } from './NoMessages';

export interface MessageListProps {
  messages: readonly InboxMessage[];
  fetching: boolean;
  /** The last read failed. Shown only when there are no messages. */
  hasFailed: boolean;
  onTryAgain(): void;
  settings: Settings;
  /** Scrolls with the rows, and stays above the loading, empty and error states. */
  header?: ReactElement | null;
  open(message: InboxMessage): void;
  openPushCategoryModal(): void;
  /**
   * Like the categories, reached only from the icon menu of the older design.
   */
  openMessageActionMenu(): void;
  // Only the refreshed design uses the rest.
  markAllMessagesAsRead?(): void;
  softDeleteAllMessages?(): void;
  jumpToMyList?(): void;
  bookmarkedCount?: number;
}

/**
 * The flag picks the menu and the empty state. The rows, the loading and the error state are the
 * same in both designs, and the props that aren't named here go on to MessageRows untouched.
 */
export function MessageList({
  messages,
  fetching,
  header,
  open,
  openPushCategoryModal,
  openMessageActionMenu,
  markAllMessagesAsRead,
  softDeleteAllMessages,
  jumpToMyList,
  bookmarkedCount = 0,
  ...list
}: MessageListProps) {
  const isRefreshed = featureFlags.APP_UI_REFRESH();
  const openRow = useStableCallback(open);
  // Made once per mounted list. A new throttle on each render would forget the press before it,
  // and a second tap could open the message twice. The stable callback lets this one function
  // still reach the newest open.
  const [onRowPress] = useState(() => throttleNavigate(openRow));

  // With no messages the refreshed design has nothing to mark or delete, so its menu is left out.
  // The icons stay even then, because the categories can be chosen without messages, but they are
  // disabled while fetching.
  const menu = isRefreshed ? (
    messages.length > 0 && (
      <TextMenu onMarkAllAsRead={markAllMessagesAsRead} onDeleteAll={softDeleteAllMessages} />
    )
  ) : (
    <IconMenu
      isDisabled={fetching}
      onOpenCategories={openPushCategoryModal}
      onOpenActions={openMessageActionMenu}
    />
  );
  // Seen only when nothing is loading and the last read didn't fail.
  const empty = isRefreshed ? (
    <IllustratedNoMessages hasBookmarks={bookmarkedCount > 0} onOpenMyList={jumpToMyList} />
  ) : (
    <NoMessages style={styles.belowIcons} />
  );
  return (
    <MessageRows
      {...list}
      messages={messages}
      isLoading={fetching}
      header={
        <>
          {header}
          {menu}
        </>
      }
      empty={empty}
      rowTemplate={CaptionedMessageRow}
      onRowPress={onRowPress}
    />
  );
}

/**
 * The icon row above already takes up one button's height. Were the padding 100 and the button 44,
 * 56 would be left.
 */
const styles = StyleSheet.create({
  belowIcons: { paddingTop: profileTabPlaceholderPadding - Metrics.buttonSize },
});
