import { systemPermissions } from '@/platform/permissions';
import type { PermissionKind } from '@/platform/permissions/types';

interface PermissionResult {
  granted: boolean;
  /** Whether the system has just shown its question. */
  didShowSystemPrompt: boolean;
}

/** Asks for what isn't granted yet, as far as the system still allows it. */
export async function promptForPermission(
  permission: PermissionKind | readonly PermissionKind[],
): Promise<PermissionResult> {
  let granted = true;
  let didShowSystemPrompt = false;
  for (const kind of [permission].flat() as PermissionKind[]) {
    let answer = await systemPermissions.get(kind);
    if (!answer.granted && answer.canAskAgain) {
      answer = await systemPermissions.ask(kind);
      didShowSystemPrompt = true;
    }
    granted &&= answer.granted;
  }
  return { granted, didShowSystemPrompt };
}
