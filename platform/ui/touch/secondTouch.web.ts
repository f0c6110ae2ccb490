// In a browser, `doubleClick.web.ts` does it.
export const secondTouchFilter = {};
export const useSecondTouchFilter = (): void => {};
