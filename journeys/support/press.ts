import { setTimeout as pause } from 'node:timers/promises';
import type { Locator } from 'playwright-core';

/** For so many milliseconds after a screen has opened, the church-management module opens no other. */
const navigationLock = 300;

/**
 * Presses what leaves by itself after a few seconds. `click()` first waits until it has stopped moving, and on a busy
 * machine it may be gone by then.
 */
export const pressPassing = (control: Locator): Promise<void> => control.dispatchEvent('click');

/** Presses no faster than a person: on a fast machine the module would take the next press for a double press. */
export async function pressUnhurried(control: Locator): Promise<void> {
  await control.click();
  await pause(navigationLock);
}
