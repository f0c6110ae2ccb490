/** The phone's back key, or the gesture in its place. */
export interface Back {
  /** The last subscriber is asked first; whoever answers true has dealt with the press. */
  subscribe(deal: () => boolean): () => void;
}
