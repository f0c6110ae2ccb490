// The current GraphQL client. The provider builds it after the first screen is shown, and replaces it with the
// church and at a sign-out, so at times there is none.
import { useSyncExternalStore } from 'react';
import { lazyValue } from '@/app/core/lazy/lazyValue';
import type { Client } from './createGraphqlClient';

export type { Client };

/** The GraphQL library, and what builds a client with it. */
export const clientFactory = lazyValue(
  async () => (await import('./createGraphqlClient')).createGraphqlClient,
);

let current: Client | undefined;
const listeners = new Set<() => void>();
const waiting = new Set<(client: Client) => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function setClient(client: Client | undefined): void {
  if (client === current) return;
  current = client;
  for (const notify of [...listeners]) notify();
  if (!client) return;
  for (const resolve of waiting) resolve(client);
  waiting.clear();
}

/** Android may open a new screen of the app before the one that closes is gone: then the new one's client stays. */
export function removeClient(client: Client | undefined): void {
  if (client === current) setClient(undefined);
}

const readClient = () => current;

/** Undefined until there is a client. Inside `WithClient` use Apollo's own hooks. */
export const useClient = () => useSyncExternalStore(subscribe, readClient);

/** Waits for the client. Rejects if the library can't be loaded. */
export const getClient = (): Promise<Client> =>
  new Promise((resolve, reject) => {
    if (current) return resolve(current);
    waiting.add(resolve);
    void clientFactory.preload().then(isLoaded => {
      if (!isLoaded && waiting.delete(resolve)) reject(new Error('The GraphQL client could not be loaded'));
    });
  });

/** Whoever waits is never answered: the next client would send the last user's changes as the next user's. */
export const stopWaiting = () => waiting.clear();
