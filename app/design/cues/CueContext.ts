import { createContext } from 'react';

interface CuesOfScreen {
  /** True for a moment: every cue on the screen closes. */
  shouldHideCue: boolean;
  /** Sets `shouldHideCue`, and takes it back on the next turn of the event loop. */
  hideCue(): void;
}

/** Through this a screen closes its cues, for instance when somebody starts to scroll. */
export const CueContext = createContext<CuesOfScreen>({ shouldHideCue: false, hideCue() {} });
