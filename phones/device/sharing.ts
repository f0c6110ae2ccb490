// The share sheet. Somebody always chooses an app there.
import { existsSync } from 'node:fs';
import type { Any, AnyFunction, Phone, Subject } from '@/phones/types';
import { toPath } from './paths';
import { visitScreen } from './systemScreens';

const share = (phone: Phone, what: string) =>
  visitScreen(phone, 'the share sheet', () => phone.tell(`shares ${what}`));

export const sharing: Subject = phone => ({
  reactNative: {
    ShareModule: {
      // Android doesn't tell what became of it: the answer comes as the sheet opens.
      async share({ message }: Any) {
        void share(phone, message);
        return { action: 'sharedAction' };
      },
    },
    ActionSheetManager: {
      async showShareActionSheetWithOptions({ message, url }: Any, _: AnyFunction, receive: AnyFunction) {
        await share(phone, message ?? url);
        receive(true, 'com.apple.UIKit.activity.Mail');
      },
    },
  },
  expo: {
    ExpoSharing: {
      async shareAsync(url: string) {
        if (!existsSync(toPath(url))) throw new Error(`There is no file at ${url}`);
        await share(phone, url);
      },
    },
  },
});
