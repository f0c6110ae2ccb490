import type { PermissionKind, RuntimePermissions, SystemPermissions } from './types';

export const fakePermissions = {
  /** What has been granted. */
  granted: new Set<string>(),
  /** What the system no longer asks about. */
  refused: new Set<PermissionKind>(),
  /** The system's questions. */
  asked: [] as PermissionKind[],
  /** What the owner says when asked; an error makes the request itself fail. */
  answer: true as boolean | Error,
  reset() {
    fakePermissions.granted.clear();
    fakePermissions.refused.clear();
    fakePermissions.asked = [];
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

export const systemPermissions: SystemPermissions = {
  get: async kind => ({
    granted: fakePermissions.granted.has(kind),
    canAskAgain: !fakePermissions.refused.has(kind),
  }),
  async ask(kind) {
    fakePermissions.asked.push(kind);
    if (!(await permissions.request(kind))) fakePermissions.refused.add(kind);
    return systemPermissions.get(kind);
  },
};
