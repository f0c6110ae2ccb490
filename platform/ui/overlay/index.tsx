// Lets a platform service show a view of its own, such as a modal, from outside React.
import { Fragment, type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';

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

/** Renders the view in `OverlayHost` until the returned function is called. Without one, something else covers the app. */
export function showOverlay(view: ReactNode): () => void {
  const overlay = { key: nextKey++, view };
  setOverlays([...overlays, overlay]);
  return () => setOverlays(overlays.filter(other => other !== overlay));
}

/** For a series of what the system shows over the app, such as a picker. */
export async function coverWhile<Result>(show: () => Promise<Result>): Promise<Result> {
  const uncover = showOverlay(null);
  return show().finally(uncover);
}

/** Whether something lies over all screens, even over one that would open now. */
export const useIsCovered = () => useSyncExternalStore(subscribe, () => overlays.length > 0);

/** The newest is the last. */
let hosts: symbol[] = [];

function setHosts(next: symbol[]) {
  hosts = next;
  for (const listener of listeners) listener();
}

/**
 * Mounted at the app's root, and in every modal that may use such a service: an iPhone opens a modal only from the
 * one that is on top. The newest host renders the overlays.
 */
export function OverlayHost() {
  const [id] = useState(Symbol);
  useEffect(() => {
    setHosts([...hosts, id]);
    return () => setHosts(hosts.filter(host => host !== id));
  }, [id]);
  const isNewest = useSyncExternalStore(subscribe, () => hosts.at(-1) === id);
  const shown = useSyncExternalStore(subscribe, () => overlays);
  return isNewest && shown.map(({ key, view }) => <Fragment key={key}>{view}</Fragment>);
}
