// Sorts a message's stored actions into the action bar's buttons and the deep link.
import { readJson, readRecord, readText } from '@/app/storage/content/readJson';
import type { MessageAction } from '@/app/storage/userData/MessageActionDao';

export interface MessageLink {
  container: string;
  item?: string;
  label: string;
}

const isDeepLink = ({ type }: MessageAction) => type === 'deep_link';

const hasReadableData = ({ bos }: MessageAction) => !bos || readJson(bos) !== undefined;

/** A button whose data is broken stays, but runs no handler. */
export const getBarActions = (actions: MessageAction[]): MessageAction[] =>
  actions
    .filter(action => !isDeepLink(action))
    .map(action => (hasReadableData(action) ? action : { ...action, actions: null }));

/** Only the first deep link counts, even if it leads nowhere. */
export function findLink(actions: MessageAction[]): MessageLink | undefined {
  const data = readRecord(actions.find(isDeepLink)?.bos);
  const container = readText(data.container);
  if (!container) return undefined;
  const label = (readText(data.label) ?? 'Read more').toUpperCase();
  return { container, item: readText(data.item), label };
}
