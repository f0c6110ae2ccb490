// Addresses that are suggested while somebody types one, made by rule.
import type { Address } from '@/server/hmt/people/source';
import { streets } from './words';

const addressCount = 30;

export const addresses = streets
  .slice(0, addressCount)
  .map((street, index): Address => `${3 * index + 2} ${street}, Northgate, OH, 43699`);
