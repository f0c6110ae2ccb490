/** Android's runtime permissions, by their full names, such as "android.permission.WRITE_CALENDAR". */
export interface RuntimePermissions {
  /** Whether the owner has given it; never asks. */
  check(name: string): Promise<boolean>;
  /** Asks when needed. Gives whether it was granted. */
  request(name: string): Promise<boolean>;
}

export type PermissionKind = 'camera' | 'cameraRoll' | 'calendar';

export interface PermissionAnswer {
  granted: boolean;
  /** False once the system no longer shows its question, so that only its settings can change the answer. */
  canAskAgain: boolean;
}

/** The permissions of both systems. */
export interface SystemPermissions {
  /** Never asks. */
  get(kind: PermissionKind): Promise<PermissionAnswer>;
  /** Shows the system's question, if it still has one. */
  ask(kind: PermissionKind): Promise<PermissionAnswer>;
}
