// In a browser: the phone that the panel has chosen.
import { phone } from '../playedPhone/phone';
import type { Device } from './types';

const devices: Record<Device['os'], Device> = {
  android: { name: 'Android phone', os: 'android', osVersion: 33, systemVersion: '13', isPad: false },
  ios: { name: 'iPhone', os: 'ios', osVersion: 17, systemVersion: '17.5', isPad: false },
};

export const DeviceUtil = devices[phone.state.os];
