import type { RuntimePermissions } from './types';

export const fakePermissions = {
  /** What has been granted. */
  granted: new Set<string>(),
  /** What the owner says when asked; an error makes the request itself fail. */
  answer: true as boolean | Error,
  reset() {
    fakePermissions.granted.clear();
    fakePermissions.answer = true;
  },
};

export const permissions: RuntimePermissions = {
  check: async name => fakePermissions.granted.has(name),
  async request(name) {
    if (fakePermissions.answer instanceof Error) throw fakePermissions.answer;
    if (fakePermissions.answer) fakePermissions.granted.add(name);
    return fakePermissions.granted.has(name);
  },
};
