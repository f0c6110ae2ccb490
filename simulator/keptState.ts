// Persists the simulator's state across reloads: only explicit choices, so that new defaults still apply.
import type { PhoneState } from '@/platform/simulated/state';

export const keptKey = 'phonePage';

/** These end with the page. */
const fleeting: (keyof PhoneState)[] = [
  'isInForeground',
  'isCasting',
  'airPlaySpeaker',
  'launchLink',
  'launchNotification',
];

export function readKept(): Partial<PhoneState> {
  try {
    const kept = JSON.parse(localStorage.getItem(keptKey) ?? '{}');
    for (const name of fleeting) delete kept[name];
    return kept;
  } catch (error) {
    console.warn('The phone starts with its defaults', error);
    return {};
  }
}

export function keep(chosen: Partial<PhoneState>): void {
  try {
    localStorage.setItem(keptKey, JSON.stringify(chosen));
  } catch (error) {
    console.warn("The phone's state couldn't be saved", error);
  }
}
