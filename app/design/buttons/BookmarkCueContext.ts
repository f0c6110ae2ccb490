import { createContext, type RefObject } from 'react';
import type { ViewInstance } from 'react-native';

interface BookmarkCue {
  /** The bookmark button that the cue points at. Buttons write themselves into it. */
  cueAnchorRef?: RefObject<ViewInstance | null>;
  /** The cue keeps what it is given for the sign-in that may follow. */
  showCue(inputs?: unknown): void;
  hideCue(): void;
}

/** Context for the cue that asks a signed-out user to sign in for bookmarks. */
export const BookmarkCueContext = createContext<BookmarkCue>({ showCue() {}, hideCue() {} });
