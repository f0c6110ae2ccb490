// Error for a malformed request from the app: it gets status 400 and is shown in the panel as an app bug.

export class WrongCall extends Error {}

/** Whether a value is as a service expects it. */
export type Check = (value: unknown) => boolean;

export const isText: Check = value => typeof value === 'string';
export const isNumber: Check = value => typeof value === 'number';
export const isBoolean: Check = value => typeof value === 'boolean';
export const isOneOf =
  (...values: string[]): Check =>
  value =>
    values.includes(value as string);
export const isOptional =
  (check: Check): Check =>
  value =>
    value === undefined || check(value);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
export const isListOf =
  (check: Check): Check =>
  value =>
    Array.isArray(value) && value.every(check);

/** A record with at least these members. */
export const has =
  (members: Record<string, Check>): Check =>
  value =>
    isRecord(value) && Object.entries(members).every(([name, check]) => check(value[name]));

/** A record with these members and no others. */
export const hasOnly =
  (members: Record<string, Check>): Check =>
  value =>
    has(members)(value) && Object.keys(value as object).every(name => Object.hasOwn(members, name));

/** Names the members of a body, or of another part of a call, that are missing, wrong or too many. */
export function checkBody(body: unknown, members: Record<string, Check>, part = 'body'): void {
  const given = (typeof body === 'object' && body !== null ? body : {}) as Record<string, unknown>;
  const wrong = [...new Set([...Object.keys(members), ...Object.keys(given)])].filter(
    name => !Object.hasOwn(members, name) || !members[name]!(given[name]),
  );
  if (wrong.length > 0) throw new WrongCall(`Wrong in the ${part}: ${wrong.join(', ')}`);
}
