// Hooks that fetch what the demo server has recorded.
import { createContext, useContext, useEffect, useMemo, useState } from 'react';
import type { AnalyticsConfig, AnalyticsEvent } from '@/platform/analytics/types';
import type { CrashReport } from '@/platform/crash/types';
import type { OperationRecord } from '@/server/graphql/state';
import type { PrecheckReport } from '@/server/hmt/checkin/state';
import type { Email, IdentityInUse, TextMessage } from '@/server/identity/state';

interface Recorded {
  identities: IdentityInUse;
  texts: TextMessage;
  emails: Email;
  operations: OperationRecord;
  prechecks: PrecheckReport;
  events: AnalyticsEvent & { config?: AnalyticsConfig };
  crashes: CrashReport;
  wrongCalls: { call: string; message: string };
}

const pauseBetweenLooks = 1000;

/** Whether anybody can see what is shown there. */
export const SeenContext = createContext(true);

/** What the server answers while it can be seen; absent if it doesn't. `show` replaces it until the next look. */
export function usePolled<Answer>(address: string) {
  const [text, setText] = useState<string>();
  const isSeen = useContext(SeenContext);

  useEffect(() => {
    if (!isSeen) return;
    let next: ReturnType<typeof setTimeout> | undefined;
    let hasEnded = false;
    const look = async () => {
      if (!document.hidden) {
        const answer = await fetch(address).catch(() => undefined);
        const found = answer?.ok ? await answer.text().catch(() => undefined) : undefined;
        if (hasEnded) return;
        setText(found);
      }
      next = setTimeout(look, pauseBetweenLooks);
    };
    look();
    return () => {
      hasEnded = true;
      clearTimeout(next);
    };
  }, [address, isSeen]);

  return {
    answer: useMemo<Answer | undefined>(() => text && JSON.parse(text), [text]),
    show: (answer: Answer) => setText(JSON.stringify(answer)),
  };
}

/** The newest first; absent while the recorder doesn't answer. */
export function useRecorded<List extends keyof Recorded>(list: List, newest: number) {
  const address = `/recorder/${list}`;
  const { answer, show } = usePolled<Recorded[List][]>(`${address}?newest=${newest}`);
  return {
    recorded: answer,
    clear: () => void fetch(address, { method: 'DELETE' }).then(() => show([])),
  };
}
