// Web implementation of permissions: the simulator prompts the user and remembers the answer.
import { phone } from '@/platform/simulated/phone';
import { calendarPermission, cameraPermission } from './names';
import type { PermissionKind, RuntimePermissions, SystemPermissions } from './types';

export const permissions: RuntimePermissions = {
  check: async name => phone.state.permissions[name] ?? false,
  request: name => phone.requestPermission(name),
};

/** The photo library needs none. */
const names: Partial<Record<PermissionKind, string>> = {
  camera: cameraPermission,
  calendar: calendarPermission,
};

export const systemPermissions: SystemPermissions = {
  async get(kind) {
    const name = names[kind];
    const answer = name === undefined || phone.state.permissions[name];
    return { granted: answer === true, canAskAgain: answer !== false };
  },
  async ask(kind) {
    const name = names[kind];
    const granted = name === undefined || (await phone.requestPermission(name));
    return { granted, canAskAgain: granted };
  },
};
