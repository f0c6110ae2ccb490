import { iphone } from '@/platform/native';
import { createIconSwitch } from './createIconSwitch';

export const IconSwitch = createIconSwitch({
  getAppIconName: async () => (iphone ? iphone.getIconName() : null),
  async setAlternateAppIcon(name) {
    if (!iphone) throw new Error("An Android app can't change its icon");
    await iphone.setIconName(name);
  },
});
