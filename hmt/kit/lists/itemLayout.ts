/** Where a row lies in a list whose rows all have the same length. */
export const getItemLayout = (length: number) => (_entries: unknown, index: number) => ({
  length,
  offset: length * index,
  index,
});

export const defaultGetItemLayout = getItemLayout(72);
