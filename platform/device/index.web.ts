// Web implementation of device info: the device selected in the simulator.
import { expo } from '@/app.json';
import { phone } from '@/platform/simulated/phone';
import type { Device, DeviceFacts } from './types';

const { os } = phone.state;

const devices: Record<Device['os'], Device> = {
  android: { name: 'Android phone', os: 'android', osVersion: 33, systemVersion: '13', isPad: false },
  ios: { name: 'iPhone', os: 'ios', osVersion: 17, systemVersion: '17.5', isPad: false },
};

export const DeviceUtil = devices[os];

const told = (fact: string) => async () => {
  if (phone.state.refused.includes('device')) throw new Error('The phone tells nothing about itself');
  return fact;
};

export const deviceFacts: DeviceFacts = {
  manufacturer: told(os === 'ios' ? 'Apple' : 'Harbour'),
  brand: told(os === 'ios' ? 'Apple' : 'harbour'),
  model: told(os === 'ios' ? 'iPhone' : 'Harbour 5'),
  modelId: told(os === 'ios' ? 'iPhone15,4' : 'harbour5'),
  uniqueId: told(`${os}-in-a-browser`),
  systemVersion: told(DeviceUtil.systemVersion),
  applicationName: told(expo.name),
  applicationId: told(os === 'ios' ? expo.ios.bundleIdentifier : expo.android.package),
  applicationVersion: told(`${expo.version}.1`),
  userAgent: told(navigator.userAgent),
};
