import type { Secrets } from './types';

export const fakeSecrets = {
  entries: new Map<string, string>(),
  /** Calls that fail from now on, each with its error. */
  failing: {} as { [Call in keyof Secrets]?: Error },
  reset() {
    this.entries.clear();
    this.failing = {};
  },
};

async function simulate<Result>(call: keyof Secrets, work: () => Result): Promise<Result> {
  const error = fakeSecrets.failing[call];
  if (error) throw error;
  return work();
}

export const secrets: Secrets = {
  get: name => simulate('get', () => fakeSecrets.entries.get(name) ?? null),
  set: (name, value) => simulate('set', () => void fakeSecrets.entries.set(name, value)),
  remove: name => simulate('remove', () => void fakeSecrets.entries.delete(name)),
};
