/** The nearest number within the limits that there are. */
export const restrictToRange = (
  value: number,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
) => Math.min(Math.max(value, min), max);
