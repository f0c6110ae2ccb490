// Churches change one at a time: whoever presses while a change is under way gets nothing.

let isUnderWay = false;

export const isChangingChurch = () => isUnderWay;

/** Gives false, and does nothing, while another change is under way. */
export async function withChurchChangeLock(change: () => Promise<boolean>): Promise<boolean> {
  if (isUnderWay) return false;
  isUnderWay = true;
  try {
    return await change();
  } finally {
    isUnderWay = false;
  }
}
