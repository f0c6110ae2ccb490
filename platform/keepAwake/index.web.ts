// Web implementation of keep-awake: the simulator's panel shows the state.
import { phone } from '@/platform/simulated/phone';
import { rememberingSwitch } from './rememberingSwitch';

export const KeepAwakeAndroid = rememberingSwitch({
  async keepOn(on) {
    phone.ask('keepAwake', 'setKeepScreenOn', on);
    phone.leave({ isKeptAwake: on });
  },
  isKeptOn: () => phone.state.left.isKeptAwake,
});
