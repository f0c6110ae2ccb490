import type { Device, DeviceFacts } from './types';

const android: Device = {
  name: 'Android phone',
  os: 'android',
  osVersion: 33,
  systemVersion: '13',
  isPad: false,
};

const facts = {
  manufacturer: 'Harbour',
  brand: 'harbour',
  model: 'Harbour 5',
  modelId: 'harbour5',
  uniqueId: 'phone-1',
  systemVersion: '13',
  applicationName: 'Nave',
  applicationId: 'org.example.app',
  applicationVersion: '1.0.0.1',
  userAgent: 'Harbour browser',
} satisfies Record<keyof DeviceFacts, string>;

type Fact = keyof typeof facts;

export const DeviceUtil: Device = { ...android };

export const fakeDevice = {
  /** Asked for any of its facts, the phone fails with this. */
  failure: undefined as Error | undefined,
  /** The facts that were asked for, in that order. */
  asked: [] as Fact[],
  set: (device: Partial<Device>) => void Object.assign(DeviceUtil, device),
  reset() {
    fakeDevice.failure = undefined;
    fakeDevice.asked = [];
    Object.assign(DeviceUtil, android);
  },
};

const told = (fact: Fact) => async () => {
  fakeDevice.asked.push(fact);
  if (fakeDevice.failure) throw fakeDevice.failure;
  return facts[fact];
};

export const deviceFacts = Object.fromEntries(
  Object.keys(facts).map(fact => [fact, told(fact as Fact)]),
) as unknown as DeviceFacts;
