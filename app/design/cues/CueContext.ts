import { createContext } from 'react';

interface CuesOfScreen {
  /** True for a moment: every cue on the screen closes. */
  shouldHideCue: boolean;
  /** Sets `shouldHideCue`, and takes it back on the next turn of the event loop. */
  hideCue(): void;
}

/** Lets a screen close its cues, for example when the user starts to scroll. */
export const CueContext = createContext<CuesOfScreen>({ shouldHideCue: false, hideCue() {} });
