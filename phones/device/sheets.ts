// An iPhone's action sheets. Android's are the app's own views.
import { setTimeout as pause } from 'node:timers/promises';
import type { Any, AnyFunction, Subject } from '../types';

declare module '../types' {
  interface Controls {
    /** Presses a button of the iPhone's action sheet, as soon as one is open. */
    chooseFromSheet(label: string): Promise<void>;
  }
}

interface Sheet {
  labels: string[];
  choose(place: number): void;
}

const patience = 20_000;

/** UIKit calls back when the sheet has closed. */
const closing = 400;

export const sheets: Subject = ({ os, runtime, views }) => {
  if (os !== 'ios') return {};
  let open: Sheet | undefined;
  return {
    controls: {
      async chooseFromSheet(label) {
        const end = Date.now() + patience;
        while (!open && Date.now() < end) await pause(30);
        const place = open?.labels.indexOf(label) ?? -1;
        if (!open || place < 0)
          throw new Error(`The sheet has no "${label}", but ${open?.labels ?? 'is closed'}`);
        open.choose(place);
        open = undefined;
        await pause(closing);
      },
    },
    reactNative: {
      ActionSheetManager: {
        showActionSheetWithOptions({ options }: Any, receive: AnyFunction) {
          const close = views.present('an action sheet');
          open = {
            labels: [...options],
            choose(place) {
              close();
              runtime.schedule(() => receive(place), closing);
            },
          };
        },
      },
    },
  };
};
