/** Gives nothing for an entry whose text will do. */
export type KeyExtractor<Entry> = (entry: Entry) => string | number | null | undefined;

const hasId = (entry: unknown): entry is { id: number | string } =>
  typeof entry === 'object' && entry !== null && 'id' in entry;

export const getEntryKey = <Entry>(entry: Entry, keyExtractor?: KeyExtractor<Entry>): string =>
  String(keyExtractor?.(entry) ?? (hasId(entry) ? entry.id : entry));
