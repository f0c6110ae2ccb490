import type { Driver } from '@/phones/driver';

export interface Tour extends Driver {
  /** The address of the demo server, which also receives the text messages. */
  server: string;
  /** With `--pictures`, saves the screen. Those before a press and at the end of a step are saved anyway. */
  picture(name?: string): Promise<void>;
}

/** Its name is what the report calls it. */
export type Step = (tour: Tour) => Promise<void>;

/** What a phone tells after a step. */
export interface Report {
  step: string;
  seconds: number;
  faults: string[];
  /** All texts that the app has rendered, and those of them that are on the screen. */
  texts: { text: string; isOnScreen: boolean }[];
}
