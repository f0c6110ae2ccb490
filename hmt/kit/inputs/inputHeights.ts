/** In points. */
export const TextInputHeight = {
  /** A line's height in the variant "flat". */
  FlatHeight: 30,
  /** A line's height in the other variants. */
  InlineHeight: 50,
  /** The least height of a multi-line input. Higher content counts as several lines. */
  SingleLineHeight: 18,
  /** From here on a multi-line input scrolls. */
  MaxHeight: 160,
} as const;
