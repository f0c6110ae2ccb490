// Recognizes a downward drag, by finger or mouse, on a scroll view that is at its top.

interface PullListener {
  isAtTop(): boolean;
  /** The pointer's distance below where it went down. */
  onMove(distance: number): void;
  /** A cancelled pull ends with 0. */
  onEnd(distance: number): void;
}

/** A shorter move is still a press. */
const slop = 8;

/** Returns a function that stops watching. */
export function watchPull(element: HTMLElement, { isAtTop, onMove, onEnd }: PullListener): () => void {
  const watching = new AbortController();
  const options = { signal: watching.signal, capture: true, passive: false };
  let origin: { x: number; y: number } | undefined;
  let distance: number | undefined;
  let wasPulled = false;

  function start({ clientX: x, clientY: y }: MouseEvent | Touch) {
    origin = isAtTop() ? { x, y } : undefined;
    wasPulled = false;
  }

  function move(event: Event, { clientX, clientY }: MouseEvent | Touch) {
    if (!origin) return;
    const down = clientY - origin.y;
    const sideways = Math.abs(clientX - origin.x);
    // The browser takes a touch over for scrolling unless its very first move is prevented.
    if (down > sideways && event.cancelable) event.preventDefault();
    if (distance === undefined) {
      if (Math.max(Math.abs(down), sideways) < slop) return;
      if (down <= sideways) return end(0);
      getSelection()?.removeAllRanges();
    }
    distance = Math.max(0, down);
    onMove(distance);
  }

  function end(at = distance ?? 0) {
    wasPulled = distance !== undefined;
    origin = distance = undefined;
    if (wasPulled) onEnd(at);
  }

  element.addEventListener('touchstart', event => start(event.touches[0]!), options);
  element.addEventListener('touchmove', event => move(event, event.touches[0]!), options);
  element.addEventListener('touchend', () => end(), options);
  element.addEventListener('touchcancel', () => end(0), options);
  element.addEventListener('mousedown', event => event.button === 0 && start(event), options);
  window.addEventListener('mousemove', event => move(event, event), options);
  window.addEventListener('mouseup', () => end(), options);
  // Dragging a picture would swallow the mouse's moves.
  element.addEventListener('dragstart', event => origin && event.preventDefault(), options);
  // Releasing the mouse also clicks the row below it. A click by keyboard has no `detail`.
  element.addEventListener('click', event => wasPulled && event.detail && event.stopPropagation(), options);
  return () => watching.abort();
}
