// Shares an item or a message as text. Home imports this file, so the texts and their HTML parser are lazy-loaded.
import { Analytics } from '@/app/core/analytics/analytics';
import { share } from '@/platform/share';
import { ShareDismissed } from '@/platform/share/ShareDismissed';
import type { ActionRecord } from './actionRecord';

export interface ShareRecord extends Pick<ActionRecord, 'item' | 'itemUuid' | 'message'> {
  /** For a message's action, the text below the message's title. */
  data?: unknown;
  /** The item's properties whose texts are shared. */
  uuids?: unknown;
}

/** Never rejects. */
export async function shareContent(record: ShareRecord): Promise<void> {
  Analytics.saveEvent({ event: 'DynamicHomeScreenShared', attributes: { itemUuid: record.itemUuid } });
  try {
    const { readSharedText } = await import('./shareTexts');
    await share.shareText(await readSharedText(record));
  } catch (error) {
    if (!(error instanceof ShareDismissed)) console.warn("The content couldn't be shared", error);
  }
}
