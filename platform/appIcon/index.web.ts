// Web implementation of the app icon switch: the simulator's home screen shows the icon.
import { phone } from '@/platform/simulated/phone';
import { createIconSwitch } from './createIconSwitch';

export const IconSwitch = createIconSwitch({
  getAppIconName: async () => phone.state.left.icon,
  async setAlternateAppIcon(name) {
    phone.ask('appIcon', 'setAlternateAppIcon', name);
    phone.leave({ icon: name });
  },
});
