// Helpers for the server's enumerations, which are plain records of member names and codes.

/** The codes of an enumeration: `type Status = ValueOf<typeof Status>`. */
export type ValueOf<Enumeration> = Enumeration[keyof Enumeration];

/** The name of the first member with this value, or an empty text. */
export function getKeyForValue(enumeration: Readonly<Record<string, unknown>>, value: unknown): string {
  return Object.keys(enumeration).find(name => enumeration[name] === value) ?? '';
}

/** Picker items labelled with the members' names, in the enumeration's order. */
export function enumToPickerItems<Value extends number | string>(
  enumeration: Readonly<Record<string, Value>>,
  excluded: readonly Value[] = [],
): { id: Value; label: string }[] {
  return Object.entries(enumeration)
    .filter(([, value]) => !excluded.includes(value))
    .map(([label, id]) => ({ id, label }));
}
