// The source format of what leaders have reported about their groups' events.

export interface ReportSource {
  /** What they write about some of the evenings. */
  notes: string[];
  /** Why a group didn't meet. */
  cancellations: string[];
  /** How many of a group's latest occurrences have no report yet, by the group's name. */
  missing: Record<string, number>;
}
