import type { GcmRegistrationBridge, IosPush, LaunchNotification, PushPermissions } from './types';

const initial = {
  /** Without it, the service has none to give. */
  token: 'token-1' as string | undefined,
  hasService: true,
  /** What the owner of an iPhone grants; an error makes the request itself fail. */
  granted: { alert: true, sound: true, badge: true } as { [what: string]: boolean } | Error,
  launchNotification: null as LaunchNotification | null,
  asked: [] as string[],
};

let listeners: ((token: string) => void)[] = [];

export const fakePush = {
  ...initial,
  /** The phone gets another token. */
  changeToken(token: string) {
    fakePush.token = token;
    for (const listener of listeners) listener(token);
  },
  reset() {
    listeners = [];
    Object.assign(fakePush, initial, { asked: [] });
  },
};

function ask(call: string) {
  fakePush.asked.push(call);
  if (!fakePush.hasService) throw new Error('This phone has no push service');
}

export const GcmRegistration: GcmRegistrationBridge = {
  initializeFcm: async () => ask('initializeFcm'),
  async getGcmToken() {
    ask('getGcmToken');
    return fakePush.token ? { push_token: fakePush.token } : null;
  },
  getLaunchNotification: async () => fakePush.launchNotification,
};

function readPermissions(): PushPermissions {
  if (fakePush.granted instanceof Error) throw fakePush.granted;
  const { alert = false, sound = false, badge = false } = fakePush.granted;
  return { alert, sound, badge };
}

export const iosPush: IosPush = {
  getPermissions: async () => readPermissions(),
  async requestPermissions() {
    ask('requestPermissions');
    return readPermissions();
  },
  async getInitialNotification() {
    if (!fakePush.launchNotification) return null;
    const { launchNotification, deep_link } = fakePush.launchNotification;
    return { message: { body: launchNotification }, data: { deep_link } };
  },
  onToken(listener) {
    listeners.push(listener);
    if (fakePush.token) listener(fakePush.token);
    return () => {
      listeners = listeners.filter(it => it !== listener);
    };
  },
};
