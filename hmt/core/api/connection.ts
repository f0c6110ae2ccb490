import { network } from '@/platform/network';

/** True while it isn't known. */
export function hasNetworkConnection(): boolean {
  let isConnected = true;
  network.subscribe(status => {
    isConnected = status;
  })();
  return isConnected;
}

export async function waitForConnection(): Promise<void> {
  let unsubscribe = () => {};
  await new Promise<void>(resolve => {
    unsubscribe = network.subscribe(isConnected => {
      if (isConnected) resolve();
    });
  });
  unsubscribe();
}
