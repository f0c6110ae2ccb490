// Context and hooks for the simulated phone; components re-render when its state changes.
import { createContext, useContext, useSyncExternalStore } from 'react';
import type { PagePhone } from './createPhone';

/**
 * Hands one phone down the tree; `usePhone` throws without a provider above it.
 */
const Context = createContext<PagePhone | undefined>(undefined);

export const PhoneProvider = Context.Provider;

export function usePhone() {
  const phone = useContext(Context);
  if (!phone) throw new Error('There is no phone around this component');
  // React compares snapshots by identity, so a change shows only if the phone puts a new object in
  // place of the old one.
  const state = useSyncExternalStore(phone.subscribe, () => phone.state);
  const page = useSyncExternalStore(phone.subscribe, () => phone.page);
  const asked = useSyncExternalStore(phone.subscribe, () => phone.asked);
  return { phone, state, page, asked };
}
