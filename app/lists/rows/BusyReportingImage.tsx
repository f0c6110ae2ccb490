// An image that keeps a timer pending while it loads, since the store-screenshot tool waits until no timer is pending.
import { useEffect, useState } from 'react';
import { CachedPicture } from '@/platform/ui/picture';
import type { CachedPictureProps } from '@/platform/ui/picture/types';

const step = 1000;
const mostSteps = 30;

/** Keeps a timer pending for as long as something loads, but no longer than half a minute. */
class BusyMarker {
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

export function BusyReportingImage({ onLoadStart, onLoad, onError, ...picture }: CachedPictureProps) {
  const [marker] = useState(() => new BusyMarker());
  useEffect(() => () => marker.clearBusy(), [marker]);
  return (
    <CachedPicture
      {...picture}
      onLoadStart={() => {
        onLoadStart?.();
        marker.setBusy();
      }}
      onLoad={size => {
        onLoad?.(size);
        marker.clearBusy();
      }}
      onError={() => {
        onError?.();
        marker.clearBusy();
      }}
    />
  );
}
