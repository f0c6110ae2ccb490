import { clipboard } from '@/platform/clipboard';

/** False when the clipboard refused the text. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    await clipboard.setString(text);
    return true;
  } catch (error) {
    console.warn('The text could not be copied', error);
    return false;
  }
}
