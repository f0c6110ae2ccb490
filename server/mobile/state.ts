// In-memory state of the mobile API: the devices that have called it.

export interface DeviceRecord {
  push_token?: string;
  device_type?: 'android' | 'ios';
  /** The uuid of its campus. */
  campus?: string;
  /** The uuids of the categories that its user has switched off. */
  push_categories?: string[];
}

export interface PollAnswerRecord {
  question: string;
  option: string;
  response?: string;
  user?: string;
}

export interface MobileState {
  /** By the church's id and the device's. */
  devices: Map<string, DeviceRecord>;
  /** By the device's id and the question's: nobody counts twice. */
  answers: Map<string, PollAnswerRecord>;
  /** What the panel has sent in Lighthouse's name, the newest first. The time is in milliseconds. */
  sentMessages: { title: string; time: number }[];
}

export const createMobileState = (): MobileState => ({
  devices: new Map(),
  answers: new Map(),
  sentMessages: [],
});
