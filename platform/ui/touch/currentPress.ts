// Tells whether somebody is pressing something. If the pressed view is replaced meanwhile, the press is lost.
import type { ViewProps } from 'react-native';

/** Whoever holds on for longer, in milliseconds, is reading or scrolling. */
const longestPress = 1000;

/** A browser reports the click a moment after the finger has been lifted. */
const clickDelay = 50;

let timer: ReturnType<typeof setTimeout> | undefined;
let waiting: (() => void)[] = [];

function end() {
  timer = undefined;
  const woken = waiting;
  waiting = [];
  for (const resolve of woken) resolve();
}

const endIn = (milliseconds: number) => () => {
  clearTimeout(timer);
  timer = setTimeout(end, milliseconds);
};

const [begin, lift] = [endIn(longestPress), endIn(clickDelay)];

/** For the view around the whole app. Mice only have pointer events. */
export const pressListeners: ViewProps = {
  onTouchStart: begin,
  onTouchEnd: lift,
  onTouchCancel: lift,
  onPointerDown: begin,
  onPointerUp: lift,
  onPointerCancel: lift,
};

export const isPressing = (): boolean => timer !== undefined;

export const whenPressEnds = (): Promise<void> =>
  new Promise(resolve => (isPressing() ? waiting.push(resolve) : resolve()));
