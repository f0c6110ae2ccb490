import type { Driver } from '../driver';
import type { Phone } from '../types';

export interface Tour extends Driver {
  phone: Phone;
}

/** Its name is what the report calls it. */
export type Step = (tour: Tour) => Promise<void>;
