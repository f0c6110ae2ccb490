/** The hardware back button, or the back gesture. */
export interface Back {
  /** The last subscriber is asked first; whoever answers true has dealt with the press. */
  subscribe(deal: () => boolean): () => void;
}
