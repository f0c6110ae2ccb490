// Plain-text helpers such as truncation. Separate from `htmlText`, so that the home screen doesn't load the
// HTML parser.

/** Cut at the end of a word, or inside the first one if that is too long. A text of a single word stays whole. */
export function truncateText(text: string | null | undefined, maxLength: number): string {
  const trimmed = (text ?? '').trim();
  if (trimmed.length < maxLength || !trimmed.includes(' ')) return trimmed;
  const start = trimmed.slice(0, maxLength);
  const end = start.lastIndexOf(' ');
  return `${end > 0 ? start.slice(0, end) : start}...`;
}

export const stripDuplicateSpaceCharacters = (text: string) => text.replace(/ {2,}/g, ' ');
