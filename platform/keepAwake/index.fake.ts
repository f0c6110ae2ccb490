import { rememberingSwitch } from './rememberingSwitch';

export const fakeKeepAwake = {
  isKeptOn: false,
  reset() {
    fakeKeepAwake.isKeptOn = false;
  },
};

export const KeepAwakeAndroid = rememberingSwitch({
  async keepOn(on) {
    fakeKeepAwake.isKeptOn = on;
  },
  isKeptOn: () => fakeKeepAwake.isKeptOn,
});
