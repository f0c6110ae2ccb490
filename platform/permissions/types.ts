/** Android's runtime permissions, by their full names, such as "android.permission.WRITE_CALENDAR". */
export interface RuntimePermissions {
  /** Whether the owner has given it; never asks. */
  check(name: string): Promise<boolean>;
  /** Asks when needed. Gives whether it was granted. */
  request(name: string): Promise<boolean>;
}
