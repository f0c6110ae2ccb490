import { useSyncExternalStore } from 'react';
import type { Session, SessionState } from './session';

/** One part of the session; the component draws anew when that part changes. */
export const useSession = <Part extends keyof SessionState>(session: Session, part: Part) =>
  useSyncExternalStore(session.subscribe, () => session.state[part]);
