// Lets a platform service show a view of its own, such as a modal, from outside React.
import { Fragment, type ReactNode, useSyncExternalStore } from 'react';

let overlays: { key: number; view: ReactNode }[] = [];
let nextKey = 0;
const listeners = new Set<() => void>();

function setOverlays(next: typeof overlays) {
  overlays = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Renders the view in `OverlayHost` until the returned function is called. */
export function showOverlay(view: ReactNode): () => void {
  const overlay = { key: nextKey++, view };
  setOverlays([...overlays, overlay]);
  return () => setOverlays(overlays.filter(other => other !== overlay));
}

/** Mounted once, at the app's root. */
export function OverlayHost() {
  const shown = useSyncExternalStore(subscribe, () => overlays);
  return shown.map(({ key, view }) => <Fragment key={key}>{view}</Fragment>);
}
