// Date and time pickers: Android's dialogs, and an iPhone's wheels.
import type { Any, Subject, ViewNode } from '@/phones/types';

declare module '@/phones/types' {
  interface Controls {
    /** In the picker that is open. */
    chooseDate(date: Date): void;
  }
}

/** Pickers take and give instants at which clocks in their zone, if they are given one, show the date. */
const toInstant = (date: Date, { timeZoneName }: Any) =>
  date.getTime() - (timeZoneName === 'GMT' ? date.getTimezoneOffset() * 60_000 : 0);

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
      views.send(node, 'topChange', {
        timestamp: toInstant(date, node.props),
        utcOffset: -date.getTimezoneOffset(),
      });
    return node !== undefined;
  };

  const createDialog = (answer: (date: Date, options: Any) => object, dismissed: string) => {
    let close = (_: object) => {};
    return {
      open: (options: Any) =>
        new Promise(resolve => {
          close = resolve;
          choose = date => resolve(answer(date, options));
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
    (it, options) => ({
      action: 'timeSetAction',
      timestamp: toInstant(it, options),
      hour: it.getHours(),
      minute: it.getMinutes(),
      utcOffset: -it.getTimezoneOffset(),
    }),
    'dismissedAction',
  );

  return {
    controls: {
      chooseDate(chosen) {
        if (os === 'ios' && turnWheels(chosen)) return;
        if (!choose) throw new Error('No date picker is open');
        choose(chosen);
        choose = undefined;
      },
    },
    reactNative: { RNCDatePicker: date, RNCTimePicker: time },
  };
};
