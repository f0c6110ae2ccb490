// react-native-google-cast, with no receiver nearby. `PHONE_WITHOUT_CAST=1` starts a phone whose build has left its
// native part out, as for stores without Google's services.
import { join } from 'node:path';
import { bindModule } from '@/phones/definitions/bindModule';
import { readLegacy } from '@/phones/definitions/readLegacy';
import type { Any, NativeModule, Subject } from '@/phones/types';

const buttonName = 'RNGoogleCastButton';

/** Such as `SESSION_STARTED`, for the event "GoogleCast:SessionStarted". */
const nameEvents = (...names: string[]) =>
  Object.fromEntries(
    names.map(name => [
      name,
      `GoogleCast:${name.toLowerCase().replace(/(^|_)(\w)/g, (_, _gap, letter) => letter.toUpperCase())}`,
    ]),
  );

const sessionEvents = nameEvents(
  'SESSION_STARTING',
  'SESSION_STARTED',
  'SESSION_START_FAILED',
  'SESSION_SUSPENDED',
  'SESSION_RESUMING',
  'SESSION_RESUMED',
  'SESSION_ENDING',
  'SESSION_ENDED',
);
const mediaEvents = nameEvents('MEDIA_STATUS_UPDATED', 'MEDIA_PROGRESS_UPDATED');

const modules: Record<string, NativeModule> = {
  RNGCCastContext: {
    getConstants: () => nameEvents('CAST_STATE_CHANGED'),
    getCastState: async () => 'noDevicesAvailable',
  },
  RNGCSessionManager: { getConstants: () => sessionEvents, getCurrentCastSession: async () => null },
  RNGCRemoteMediaClient: { getConstants: () => mediaEvents },
};

export const cast: Subject = phone => {
  const isLinked = !process.env.PHONE_WITHOUT_CAST;
  const { os, runtime } = phone;
  const { global, toScript } = runtime;
  const definitions = isLinked ? readLegacy(join(__dirname, '../..'), 'react-native-google-cast', os) : {};
  const bound = new Map<string, Any>();

  // React Native's compatibility layer offers constants as properties too: `JavaInteropTurboModule.cpp`.
  const find = (name: string) => {
    const definition = definitions[name];
    if (definition && !bound.has(name)) {
      const module = bindModule(phone, definition, modules[name]);
      bound.set(name, Object.assign(module, modules[name] && module.getConstants()));
    }
    return bound.get(name);
  };
  let others: Any;
  const proxy = new Proxy({}, { get: (_, name: string) => others[name] ?? find(name) ?? null });
  Object.defineProperty(global, 'nativeModuleProxy', {
    get: () => proxy,
    set(value) {
      others = value;
    },
  });

  // Its button has no static description either: `LegacyUIManagerConstantsProviderBinding.cpp`.
  const button = () =>
    toScript({ NativeProps: { tintColor: 'Color' }, bubblingEventTypes: {}, directEventTypes: {} });
  Object.assign(global, {
    RN$LegacyInterop_UIManager_getConstants: () =>
      toScript({
        ...(isLinked && { [buttonName]: button() }),
        genericBubblingEventTypes: {},
        genericDirectEventTypes: {},
      }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) =>
      isLinked && name === buttonName ? button() : null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => toScript({}),
  });
  return {};
};
