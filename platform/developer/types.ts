/** What a developer's own tools offer to those in the app. */
export interface Developer {
  /** Where the inspector answers, unless a tester has named another host. */
  inspectorUrl: string;
  /** Calls back when the tester menu is asked for by other means than a drag. */
  onMenuRequest(open: () => void): () => void;
}
