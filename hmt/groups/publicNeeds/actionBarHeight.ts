/** In points. */
export const ACTION_BAR_HEIGHT = 64;

/** Lifts a toast above the action bar. */
export const TOAST_OFFSET = 56;
