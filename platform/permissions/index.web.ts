// Web implementation of permissions: the simulator prompts the user and remembers the answer.
import { phone } from '@/platform/simulated/phone';
import type { RuntimePermissions } from './types';

export const permissions: RuntimePermissions = {
  check: async name => phone.state.permissions[name] ?? false,
  request: name => phone.requestPermission(name),
};
