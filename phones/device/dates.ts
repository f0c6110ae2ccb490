// Date and time pickers: Android's dialogs, and an iPhone's wheels.
import { setTimeout as pause } from 'node:timers/promises';
import type { Any, Subject, ViewNode } from '../types';

declare module '../types' {
  interface Controls {
    /** Chooses it in the picker that is open, or opens next. */
    chooseDate(date: Date): Promise<void>;
  }
}

const patience = 20_000;

export const dates: Subject = ({ os, views }) => {
  let choose: ((date: Date) => void) | undefined;
  const findWheels = (nodes: ViewNode[] = views.roots): ViewNode | undefined => {
    for (const node of nodes) {
      const found = node.name === 'RNDateTimePicker' ? node : findWheels(node.children);
      if (found) return found;
    }
  };
  const turnWheels = (date: Date) => {
    const node = findWheels();
    if (node)
      views.send(node, 'topChange', { timestamp: date.getTime(), utcOffset: -date.getTimezoneOffset() });
    return node !== undefined;
  };

  const createDialog = (answer: (date: Date) => object, dismissed: string) => {
    let close = (_: object) => {};
    return {
      open: (_options: Any) =>
        new Promise(resolve => {
          close = resolve;
          choose = date => resolve(answer(date));
        }),
      async dismiss() {
        close({ action: dismissed });
        return true;
      },
    };
  };
  const date = createDialog(
    it => ({ action: 'dateSetAction', timestamp: it.getTime(), utcOffset: -it.getTimezoneOffset() }),
    'dismissedAction',
  );
  const time = createDialog(
    it => ({
      action: 'timeSetAction',
      timestamp: it.getTime(),
      hour: it.getHours(),
      minute: it.getMinutes(),
      utcOffset: -it.getTimezoneOffset(),
    }),
    'dismissedAction',
  );

  return {
    controls: {
      async chooseDate(chosen) {
        const end = Date.now() + patience;
        while (Date.now() < end) {
          if (os === 'ios' && turnWheels(chosen)) return;
          if (choose) {
            choose(chosen);
            choose = undefined;
            return;
          }
          await pause(30);
        }
        throw new Error('No date picker is open');
      },
    },
    reactNative: { RNCDatePicker: date, RNCTimePicker: time },
  };
};
