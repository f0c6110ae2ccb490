import type { Back } from './types';

/** Without a phone's own way of asking one after the other. */
export function createBack(): Back & { press(): boolean } {
  let dealers: (() => boolean)[] = [];
  return {
    subscribe(deal) {
      const subscription = () => deal();
      dealers = [subscription, ...dealers];
      return () => {
        dealers = dealers.filter(dealer => dealer !== subscription);
      };
    },
    press: () => dealers.some(deal => deal()),
  };
}
