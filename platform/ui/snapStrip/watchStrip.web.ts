// Lets the mouse drag a strip as a finger would, and reports when the strip has come to rest.

/** Milliseconds without a scroll event after which the strip is at rest. */
const idleTime = 150;

/** A press that moves fewer pixels than this is a click. */
const dragThreshold = 5;

/** The share of a slide by which a drag must move the strip to reach the next slide. */
const advanceShare = 0.2;

/** Returns the function that stops watching. */
export function watchStrip(strip: HTMLElement, snapInterval: number, onRest: (strip: HTMLElement) => void) {
  const watching = new AbortController();
  const { signal } = watching;
  let press: { x: number; scrollLeft: number } | undefined;
  let hasDragged = false;
  let idleTimer: ReturnType<typeof setTimeout> | undefined;
  let idleFrame = 0;

  function stopWaiting() {
    clearTimeout(idleTimer);
    cancelAnimationFrame(idleFrame);
  }

  /** On a busy page the timer can fire between two frames of a scroll, so one more frame must pass. */
  function waitForRest() {
    stopWaiting();
    idleTimer = setTimeout(() => {
      idleFrame = requestAnimationFrame(comeToRest);
    }, idleTime);
  }

  function comeToRest() {
    if (press && hasDragged) return;
    delete strip.dataset.dragged;
    onRest(strip);
  }

  function startPress({ pointerType, button, clientX }: PointerEvent) {
    hasDragged = false;
    if (pointerType === 'mouse' && button === 0) press = { x: clientX, scrollLeft: strip.scrollLeft };
  }

  function drag({ clientX }: PointerEvent) {
    if (!press) return;
    hasDragged ||= Math.abs(clientX - press.x) >= dragThreshold;
    if (!hasDragged) return;
    strip.dataset.dragged = '';
    // The simulator scales the phone to fit the window.
    const scale = strip.getBoundingClientRect().width / strip.offsetWidth;
    strip.scrollLeft = press.scrollLeft - (clientX - press.x) / scale;
  }

  function endPress() {
    if (press && hasDragged) {
      const direction = Math.sign(strip.scrollLeft - press.scrollLeft);
      const slide = Math.round(strip.scrollLeft / snapInterval + direction * (0.5 - advanceShare));
      const left = Math.max(0, Math.min(slide * snapInterval, strip.scrollWidth - strip.clientWidth));
      if (Math.abs(left - strip.scrollLeft) < 1) waitForRest();
      else {
        // On a busy page, the first event of this scroll can come after the wait that the drag began.
        stopWaiting();
        // Not `scrollTo`, which react-native-web replaces with a method that takes other options.
        strip.scroll({ left, behavior: 'smooth' });
      }
    }
    press = undefined;
  }

  /** The click that ends a drag would press the slide under the mouse. One from the keyboard has no count. */
  function ignoreClickAfterDrag(event: MouseEvent) {
    if (hasDragged && event.detail > 0) event.stopPropagation();
  }

  strip.addEventListener('scroll', waitForRest, { signal, passive: true });
  strip.addEventListener('pointerdown', startPress, { signal });
  strip.addEventListener('click', ignoreClickAfterDrag, { signal, capture: true });
  strip.addEventListener('dragstart', event => event.preventDefault(), { signal });
  window.addEventListener('pointermove', drag, { signal });
  window.addEventListener('pointerup', endPress, { signal });
  window.addEventListener('pointercancel', endPress, { signal });
  return () => {
    watching.abort();
    stopWaiting();
    delete strip.dataset.dragged;
  };
}
