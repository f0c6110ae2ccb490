import type { PushStatusBar, SetStatusBar, StatusBar } from './types';

/** Pushed styles override the one that is set. `show` gets the result whenever it changes. */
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
