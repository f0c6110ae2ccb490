// Maps a stored message to a list row.
import { monthNames } from '@/app/core/months';
import { MessageListItem } from '@/app/lists/rows/MessageListItem';
import type { RowProps } from '@/app/lists/rows/rowProps';
import { type InboxMessage, isQuestionType } from '@/app/storage/userData/message';

type Props = RowProps & InboxMessage;

/**
 * Indexed by getMonth, so the names have to run from January at 0 to December at 11.
 */
const months = Object.values(monthNames);

/** "Feb 03" in local time, or nothing for a time that can't be parsed. */
function formatDay(time: string | null): string {
  // Null becomes NaN on purpose: new Date(null) would be a valid day in 1970.
  const date = new Date(time ?? Number.NaN);
  // For an invalid date getMonth gives NaN, which finds no name, and the result is empty.
  const month = months[date.getMonth()];
  return month ? `${month.slice(0, 3)} ${String(date.getDate()).padStart(2, '0')}` : '';
}

export function MessageRow(row: Props) {
  const { uuid, title, subtitle, caption, secondaryCaption, read_at } = row;
  const isUnread = read_at === null;
  // Empty parts are dropped, so no stray commas are read out: "Unread, Title, Feb 03".
  const label = [isUnread && 'Unread', title, subtitle, caption, secondaryCaption].filter(Boolean).join(', ');
  return (
    <MessageListItem
      {...row}
      name={title}
      showDot={isUnread}
      accessibilityLabel={label}
      testID={`message-${uuid}`}
    />
  );
}

/**
 * The two captions come after the spread, and so replace any that the row brings along.
 */
export const CaptionedMessageRow = (row: Props) => (
  <MessageRow
    {...row}
    caption={formatDay(row.scheduled_at)}
    secondaryCaption={isQuestionType(row.body_type) ? 'Survey' : ''}
  />
);
