// Lock that allows one church change at a time; requests made during a change are ignored.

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
