// Keeps a timer pending while a row is busy, since the store-screenshot tool waits until no timer is pending.

const step = 1000;
const mostSteps = 30;

/** Keeps a timer pending for as long as something loads, but no longer than half a minute. */
export class BusyMarker {
  private timer: ReturnType<typeof setTimeout> | undefined;

  setBusy(steps = 0): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      if (steps < mostSteps) this.setBusy(steps + 1);
    }, step);
  }

  clearBusy(): void {
    clearTimeout(this.timer);
  }
}
