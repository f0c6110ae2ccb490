import type { Device } from './types';

const android: Device = {
  name: 'Android phone',
  os: 'android',
  osVersion: 33,
  systemVersion: '13',
  isPad: false,
};

export const DeviceUtil: Device = { ...android };

export const fakeDevice = {
  set: (facts: Partial<Device>) => void Object.assign(DeviceUtil, facts),
  reset: () => void Object.assign(DeviceUtil, android),
};
