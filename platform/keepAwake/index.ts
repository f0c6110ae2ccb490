import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { rememberingSwitch } from './rememberingSwitch';

let isKeptOn = false;

export const KeepAwakeAndroid = rememberingSwitch({
  async keepOn(on) {
    await (on ? activateKeepAwakeAsync() : deactivateKeepAwake());
    isKeptOn = on;
  },
  isKeptOn: () => isKeptOn,
});
