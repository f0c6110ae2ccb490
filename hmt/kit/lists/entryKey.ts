/** Gives nothing for an entry whose text will do. */
export type KeyExtractor<Entry> = (entry: Entry) => string | number | null | undefined;

export const idKeyExtractor = ({ id }: { id: number | string }): string => String(id);

const hasId = (entry: unknown): entry is { id: number | string } =>
  typeof entry === 'object' && entry !== null && 'id' in entry;

export const getEntryKey = <Entry>(entry: Entry, keyExtractor?: KeyExtractor<Entry>): string =>
  String(keyExtractor?.(entry) ?? (hasId(entry) ? entry.id : entry));
