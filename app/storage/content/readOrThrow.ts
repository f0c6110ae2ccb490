/** For whoever can do nothing without the rows: the failure itself has been reported. */
export function readOrThrow<Rows>(rows: Rows | undefined): Rows {
  if (!rows) throw new Error("The church's content can't be read");
  return rows;
}
