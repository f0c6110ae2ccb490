// The phone's way to the internet, which a test can cut.
import type { Network, Settings } from '@/phones/types';

/** What the app believes the demo server's address to be. */
const defaultAddress = 'http://localhost:8420';

export function createNetwork({ server, isOnline = true }: Settings): Network {
  let pending = 0;
  let released = Promise.resolve();
  return {
    isOnline,
    get pending() {
      return pending;
    },
    hold() {
      let release = () => {};
      released = new Promise(resolve => {
        release = resolve;
      });
      return release;
    },
    async fetch(url, options) {
      pending++;
      try {
        // As both platforms do, in a task of its own.
        await new Promise(resolve => setTimeout(resolve, 1));
        await released;
        if (!this.isOnline) throw new Error('The Internet connection appears to be offline.');
        const address = url.startsWith(defaultAddress) ? server + url.slice(defaultAddress.length) : url;
        const { host } = new URL(address);
        if (host !== new URL(server).host) throw new Error(`The tests reach no other servers: ${host}`);
        return await fetch(address, options);
      } finally {
        pending--;
      }
    },
  };
}
