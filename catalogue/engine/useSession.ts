import { useSyncExternalStore } from 'react';
import type { Session, SessionState } from './session';

/** Selects one field of the session; the component re-renders when it changes. */
export const useSession = <Part extends keyof SessionState>(session: Session, part: Part) =>
  useSyncExternalStore(session.subscribe, () => session.state[part]);
