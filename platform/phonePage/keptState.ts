// What survives a reload of the page: only what somebody has chosen, so that new defaults still arrive.
import type { PhoneState } from '../playedPhone/state';

export const keptKey = 'phonePage';

export function readKept(): Partial<PhoneState> {
  try {
    const {
      isInForeground: _,
      isCasting: __,
      launchLink: ___,
      launchNotification: ____,
      ...kept
    } = JSON.parse(localStorage.getItem(keptKey) ?? '{}');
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
    console.warn('The phone will not outlive a reload', error);
  }
}
