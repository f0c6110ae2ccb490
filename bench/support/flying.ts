// Scrolls fast, as after a fling, and measures the slowest frames. Runs in the browser.
import { slowFramesWhile } from './inPage';

const perFrame = 200;

/** Down to that offset, in points. */
export const fly = (view: HTMLElement, end: number) =>
  slowFramesWhile(() => {
    if (view.scrollTop >= end) return false;
    view.scrollTop += perFrame;
    return true;
  });

/** Over an empty page of that height. */
export async function flyOverNothing(end: number): Promise<number> {
  const empty = document.createElement('div');
  empty.style.cssText = 'position: fixed; inset: 0; overflow: auto; background: white';
  empty.append(Object.assign(document.createElement('div'), { style: `height: ${end + innerHeight}px` }));
  document.body.append(empty);
  const time = await fly(empty, end);
  empty.remove();
  return time;
}
