// Parses the JSON in a church's content. Invalid JSON counts as missing.
export function readJson(text: unknown): unknown {
  if (typeof text !== 'string' || !text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The members of a record; there are none in anything else. */
export function readRecord(text: unknown): Record<string, unknown> {
  const value = readJson(text);
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? { ...value } : {};
}

/** A field that should hold text. Empty text, or a value of another type, counts as missing. */
export const readText = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** Also takes a number, since churches may store phone numbers and zip codes as numbers. */
export const readPrintable = (value: unknown) =>
  typeof value === 'number' ? String(value) : readText(value);
