// Reads the `images` column of an item or container.
import { readJson } from './readJson';

/** Each picture's addresses by rendition. Unreadable JSON, and an address that is no text, count as missing. */
export function readImages(images: unknown): Partial<Record<string, string>>[] {
  const list = readJson(images);
  if (!Array.isArray(list)) return [];
  return list
    .filter(picture => typeof picture === 'object' && picture !== null)
    .map(picture =>
      Object.fromEntries(
        Object.entries(picture).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
      ),
    );
}
