// People of a campus see what is for them or for everybody. Who has chosen no campus sees everything.

/** A condition with one value, the campus. */
export const isSeenIn = (table: string) => `coalesce(${table}.campus = ?, 1)`;

/** The church's own root is for everybody, whatever it says. */
export const campusBelow = (parent: string, campus: string | null | undefined) =>
  parent === '*' ? null : campus || null;
