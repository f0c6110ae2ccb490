/** Renders nothing. */
export const alwaysNull = () => null;
