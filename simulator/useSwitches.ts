// Hook that reads and sets the demo server's switches.
import { useEffect, useState } from 'react';
import type { Switches } from '@/server/world';

async function ask(options?: RequestInit): Promise<Switches | undefined> {
  const answer = await fetch('/demo/switches', options).catch(() => undefined);
  return answer?.ok ? answer.json() : undefined;
}

/** Absent until the services have answered. */
export function useSwitches() {
  const [switches, setSwitches] = useState<Switches>();
  useEffect(() => void ask().then(setSwitches), []);
  const change = async (part: Partial<Switches>) => {
    // A control moves under the finger; what the services say in the end holds.
    setSwitches(known => known && { ...known, ...part });
    setSwitches((await ask({ method: 'PUT', body: JSON.stringify(part) })) ?? (await ask()));
  };
  /** Lets go of the answers that are held back. */
  const release = () => void fetch('/demo/release', { method: 'POST' });
  return { switches, change, release };
}
