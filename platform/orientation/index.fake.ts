import type { Orientation, OrientationName } from './types';

const listeners = new Set<(orientation: OrientationName) => void>();
const getShown = () => fakeOrientation.lock ?? fakeOrientation.device;

function change(part: { lock?: OrientationName | null; device?: OrientationName }) {
  const before = getShown();
  Object.assign(fakeOrientation, part);
  if (getShown() !== before) for (const listener of [...listeners]) listener(getShown());
}

export const fakeOrientation = {
  lock: null as OrientationName | null,
  device: 'PORTRAIT' as OrientationName,
  /** Turns the device; the screen follows unless it is locked. */
  turn: (device: OrientationName): void => change({ device }),
  reset() {
    listeners.clear();
    change({ lock: null, device: 'PORTRAIT' });
  },
};

export const orientation: Orientation = {
  lockPortrait: async () => change({ lock: 'PORTRAIT' }),
  lockLandscape: async () => change({ lock: 'LANDSCAPE' }),
  unlock: async () => change({ lock: null }),
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
