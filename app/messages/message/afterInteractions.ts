import { runtime } from '@/platform/runtime';

/** Runs `act` once the transitions are over, unless the returned function is called first. */
export function afterInteractions(act: () => void): () => void {
  let isCancelled = false;
  void runtime.afterInteractions().then(() => isCancelled || act());
  return () => {
    isCancelled = true;
  };
}
