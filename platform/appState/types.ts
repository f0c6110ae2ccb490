export type AppStateName = 'active' | 'background';

export interface AppState {
  /** Reports the present state at once, then each change, until the returned function is called. */
  subscribe(listener: (state: AppStateName) => void): () => void;
}
