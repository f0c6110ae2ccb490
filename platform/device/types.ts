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

/** What the phone tells about itself only when asked. Each answer may fail. */
export interface DeviceFacts {
  manufacturer(): Promise<string>;
  brand(): Promise<string>;
  /** The model as people know it. */
  model(): Promise<string>;
  /** The model as its manufacturer tells its variants apart. */
  modelId(): Promise<string>;
  /** The same for as long as the app stays installed, and no other phone has it. */
  uniqueId(): Promise<string>;
  systemVersion(): Promise<string>;
  applicationName(): Promise<string>;
  applicationId(): Promise<string>;
  /** Version and build of the app: "1.0.0.12". */
  applicationVersion(): Promise<string>;
  /** How the phone's browser introduces itself to servers. */
  userAgent(): Promise<string>;
}
