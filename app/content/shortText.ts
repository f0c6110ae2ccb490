// Plain-text helpers such as truncation. Separate from `htmlText`, so that the home screen doesn't load the
// HTML parser.

/** Cut at the end of a word. A single long word stays whole. */
export function truncateText(text: string | null | undefined, maxLength: number): string {
  const trimmed = (text ?? '').trim();
  if (trimmed.length < maxLength || !trimmed.includes(' ')) return trimmed;
  const start = trimmed.slice(0, maxLength);
  return `${start.slice(0, Math.max(0, start.lastIndexOf(' ')))}...`;
}

export const stripDuplicateSpaceCharacters = (text: string) => text.replace(/ {2,}/g, ' ');
