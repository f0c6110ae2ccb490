/** The screen of both phones, in points. */
export const screen = { width: 390, height: 844 };

/** What else differs between phones. */
export const model = {
  /** What the status bar and the home indicator cover. */
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
  /** How much of the screen the keyboard covers. */
  keyboard: 336,
  /** The text size that its owner has chosen. */
  fontScale: 1,
  locale: 'en-US',
};
