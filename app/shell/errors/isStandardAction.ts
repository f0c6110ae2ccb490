const members = ['type', 'payload', 'meta', 'error'];

/** Whether an action has the common form: a type, and at most a payload, facts about it and the mark of an error. */
export const isStandardAction = (action: unknown): boolean => {
  if (typeof action !== 'object' || action === null) return false;
  const { type, error = false } = action as { type?: unknown; error?: unknown };
  return (
    typeof type === 'string' &&
    type !== '' &&
    typeof error === 'boolean' &&
    Object.keys(action).every(name => members.includes(name))
  );
};
