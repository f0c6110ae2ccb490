// The system's alerts. `answer` chooses a button by its text; without it, the one that goes on is pressed.
import type { Any, AnyFunction, Subject } from '../types';

export const dialogs: Subject = ({ tell }) => ({
  reactNative: {
    DialogManagerAndroid: {
      getConstants: () => ({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      }),
      showAlert({ title, message }: Any, _fail: AnyFunction, receive: AnyFunction) {
        tell(`asks: ${title} ${message ?? ''}`);
        receive('buttonClicked', -1);
      },
    },
    AlertManager: {
      alertWithArgs({ title, message, buttons = [], cancelButtonKey }: Any, receive: AnyFunction) {
        tell(`asks: ${title} ${message ?? ''}`);
        const keys: string[] = buttons.flatMap(Object.keys);
        receive(keys.find(key => key !== cancelButtonKey) ?? keys[0] ?? 0, '');
      },
    },
  },
});
