// The long press on a property row: offers to copy the row's text.
import { alert } from '@/platform/alert';
import { clipboard } from '@/platform/clipboard';
import type { SharedProperty } from './shareTexts';

function showFailure(error: unknown) {
  console.warn("The text couldn't be copied", error);
  alert('Alert', "The text couldn't be copied.");
}

/** Never rejects. */
export async function propertyToClipboard(property: SharedProperty): Promise<void> {
  try {
    const { getShareData } = await import('./shareTexts');
    const text = getShareData(property);
    if (!text) {
      console.info('No sharable data found');
      return;
    }
    alert('', text, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Copy to clipboard', onPress: () => clipboard.setString(text).catch(showFailure) },
    ]);
  } catch (error) {
    showFailure(error);
  }
}
