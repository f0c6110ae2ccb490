// Hook that fetches what the demo server has recorded.
import { useEffect, useMemo, useState } from 'react';
import type { AnalyticsConfig, AnalyticsEvent } from '@/platform/analytics/types';
import type { CrashReport } from '@/platform/crash/types';
import type { OperationRecord } from '@/server/graphql/state';
import type { Email, IdentityInUse, TextMessage } from '@/server/identity/state';

interface Recorded {
  identities: IdentityInUse;
  texts: TextMessage;
  emails: Email;
  operations: OperationRecord;
  events: AnalyticsEvent & { config?: AnalyticsConfig };
  crashes: CrashReport;
  wrongCalls: { call: string; message: string };
}

const pauseBetweenLooks = 1000;

/** The newest first; absent while the recorder doesn't answer. */
export function useRecorded<List extends keyof Recorded>(list: List, newest: number) {
  const [text, setText] = useState<string>();
  const address = `/recorder/${list}`;

  useEffect(() => {
    const look = async () => {
      if (document.hidden) return;
      const answer = await fetch(`${address}?newest=${newest}`).catch(() => undefined);
      setText(answer?.ok ? await answer.text() : undefined);
    };
    look();
    const looking = setInterval(look, pauseBetweenLooks);
    return () => clearInterval(looking);
  }, [address, newest]);

  return {
    recorded: useMemo<Recorded[List][] | undefined>(() => text && JSON.parse(text), [text]),
    clear: () => void fetch(address, { method: 'DELETE' }).then(() => setText('[]')),
  };
}
