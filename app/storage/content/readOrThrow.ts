/**
 * Throws when a read failed, for callers that can't continue without the rows. The failure is already
 * reported.
 */
export function readOrThrow<Rows>(rows: Rows | undefined): Rows {
  if (!rows) throw new Error("The church's content can't be read");
  return rows;
}
