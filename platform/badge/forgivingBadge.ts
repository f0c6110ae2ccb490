// Wraps a badge implementation so that it never rejects: a failure logs a warning and returns no number.
import type { BadgeBridge } from './types';

interface Icon {
  getBadgeCount(): Promise<number>;
  clearBadge(): Promise<unknown>;
}

export const forgivingBadge = (icon: Icon): BadgeBridge => ({
  async getBadgeCount() {
    try {
      return await icon.getBadgeCount();
    } catch (error) {
      console.warn('Failed to get App Badge Count', error);
    }
  },
  async clearBadge() {
    try {
      await icon.clearBadge();
    } catch (error) {
      console.warn('Failed to clear badge count', error);
    }
  },
});
