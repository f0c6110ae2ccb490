/** Cuts a list into pieces of this size. The last one may be shorter. */
export const chunkArray = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, at) => list.slice(at * size, (at + 1) * size));
