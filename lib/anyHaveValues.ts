/** Whether any of the values isn't empty. A record is empty if all of its fields are. */
export const anyHaveValues = (...values: unknown[]): boolean =>
  values.some(value =>
    typeof value === 'object' && value !== null ? anyHaveValues(...Object.values(value)) : Boolean(value),
  );
