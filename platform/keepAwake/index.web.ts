// In a browser: the panel shows whether the screen would stay on.
import { phone } from '@/platform/simulated/phone';
import { rememberingSwitch } from './rememberingSwitch';

export const KeepAwakeAndroid = rememberingSwitch({
  async keepOn(on) {
    phone.ask('keepAwake', 'setKeepScreenOn', on);
    phone.leave({ isKeptAwake: on });
  },
  isKeptOn: () => phone.state.left.isKeptAwake,
});
