import type { PushStatusBar, SetStatusBar, StatusBar } from './types';

/** Looks that are pushed lie over the one that is set. `show` gets what results, whenever that changes. */
export function createStatusBar(show: (look: StatusBar) => void): {
  setStatusBar: SetStatusBar;
  pushStatusBar: PushStatusBar;
} {
  let base: StatusBar = {};
  let pushed: StatusBar[] = [];
  const update = () => show(Object.assign({}, base, ...pushed));
  return {
    setStatusBar(look) {
      base = { ...base, ...look };
      update();
    },
    pushStatusBar(look) {
      const entry = { ...look };
      pushed.push(entry);
      update();
      return () => {
        if (!pushed.includes(entry)) return;
        pushed = pushed.filter(other => other !== entry);
        update();
      };
    },
  };
}
