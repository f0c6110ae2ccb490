// Hook point for swapping in new content: right before a statement, when no read is in progress.

/**
 * Runs before each statement on the church's content, so it must be quick when there is nothing to do. Only
 * `platform/sqlite` may be used inside: an executor would wait for itself. True when another file is in place.
 */
export type BeforeContentOpens = () => Promise<boolean>;

let hook: BeforeContentOpens | undefined;

export function setBeforeContentOpens(next: BeforeContentOpens | undefined): void {
  hook = next;
}

export const beforeContentOpens = async (): Promise<boolean> => (await hook?.()) ?? false;
