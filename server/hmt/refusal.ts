// Errors that the service answers with. A call that the app itself got wrong is a `WrongCall` instead.

/** The usual types with their statuses. Signing in has further types, which name their status themselves. */
const statuses = { INVALID_TOKEN: 401, FORBIDDEN: 403, NOT_FOUND: 404, CONFLICT: 409, INVALID: 422 };

export class Refusal extends Error {
  readonly status: number;

  constructor(type: keyof typeof statuses, message: string);
  constructor(type: string, message: string, status: number);
  constructor(
    readonly type: string,
    message: string,
    status?: number,
  ) {
    super(message);
    this.status = status ?? statuses[type as keyof typeof statuses];
  }
}
