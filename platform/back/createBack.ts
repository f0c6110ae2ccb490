import type { Back } from './types';

/** A stack of back handlers, for implementations without React Native's BackHandler. */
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
