/** The screen of both phones, in points. */
export const screen = { width: 390, height: 844 };
