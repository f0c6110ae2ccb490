import { MessageList, type MessageListProps } from '@/app/messages/inbox/MessageList';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { messages } from '@/catalogue/fixtures/messages';
import { emptySettings } from '@/catalogue/fixtures/settings';

const defaults: MessageListProps = {
  messages,
  fetching: false,
  hasFailed: false,
  bookmarkedCount: 0,
  settings: emptySettings,
  open: action('open'),
  onTryAgain: action('onTryAgain'),
  openMessageActionMenu: action('openMessageActionMenu'),
  openPushCategoryModal: action('openPushCategoryModal'),
  markAllMessagesAsRead: action('markAllMessagesAsRead'),
  softDeleteAllMessages: action('softDeleteAllMessages'),
  jumpToMyList: action('jumpToMyList'),
};

const variants: Record<string, Partial<MessageListProps>> = {
  Default: {},
  Fetching: { fetching: true, messages: [] },
  'No messages': { messages: [] },
  'No messages with bookmarks': { messages: [], bookmarkedCount: 5 },
  Failed: { messages: [], hasFailed: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, props] of Object.entries(variants)) {
    storiesOf('Components|Messages').add(name, () => <MessageList {...defaults} {...props} />);
  }
};

export default stories;
