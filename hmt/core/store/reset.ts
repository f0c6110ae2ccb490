export const RESET = '@@app/reset';

/** Returns every slice to its initial state. */
export const resetAppState = () => ({ type: RESET });
