// Cuts a long text into pieces so that a small change of it touches few of them.

export interface CutText {
  text: string;
  /** Where each piece begins, and the end of the last one. */
  cuts: number[];
}

const USUAL_LENGTH = 28_000;
/** In a browser a value above 64 KB takes a slower way, and a character can take two bytes. */
const GREATEST_LENGTH = 32_000;

export const pieceOf = ({ text, cuts }: CutText, index: number) => text.slice(cuts[index], cuts[index + 1]);

export function cut(text: string): CutText {
  const count = Math.max(1, Math.ceil(text.length / USUAL_LENGTH));
  return { text, cuts: [...evenCuts(0, text.length, count), text.length] };
}

/**
 * Cuts a text like the one before it: the same number of pieces, and only those from `first` to before `end`
 * differ. Gives nothing when they would get too long.
 */
export function cutLike(
  before: CutText,
  text: string,
): (CutText & { first: number; end: number }) | undefined {
  const { cuts } = before;
  const count = cuts.length - 1;
  const shift = text.length - before.text.length;
  // Comparing two texts is many times faster than `startsWith`.
  const stays = (piece: number, moved: number) =>
    text.slice(cuts[piece]! + moved, cuts[piece + 1]! + moved) === pieceOf(before, piece);
  let first = 0;
  while (first < count && stays(first, 0)) first += 1;
  let end = count;
  while (end > first && cuts[end - 1]! + shift >= cuts[first]! && stays(end - 1, shift)) end -= 1;
  // What was put in exactly between two pieces becomes part of one of them.
  if (first === end && shift > 0) {
    if (end < count) end += 1;
    else first -= 1;
  }
  const from = cuts[first]!;
  const to = cuts[end]! + shift;
  if (to - from > (end - first) * GREATEST_LENGTH) return undefined;
  const changed = evenCuts(from, to, end - first);
  return {
    text,
    cuts: [...cuts.slice(0, first), ...changed, ...cuts.slice(end).map(at => at + shift)],
    first,
    end,
  };
}

const evenCuts = (from: number, to: number, count: number) =>
  Array.from({ length: count }, (_, index) => from + Math.floor(((to - from) * index) / count));
