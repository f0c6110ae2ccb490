const members = ['type', 'payload', 'meta', 'error'];

/** Whether an action is a Flux Standard Action: a `type`, and at most `payload`, `meta` and `error`. */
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
