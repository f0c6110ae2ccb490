export interface Device {
  /** The name its owner gave it. */
  name: string;
  os: 'android' | 'ios';
  /** Android's API level (33), or the major version of iOS (17). */
  osVersion: number;
  /** The version as people know it: "13", "17.5". */
  systemVersion: string;
  isPad: boolean;
}
