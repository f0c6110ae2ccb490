import type { Locator } from 'playwright-core';

/** Waits until all the texts stand in that part of the page; fails with what stands there instead. */
export async function expectText(part: Locator, ...texts: (string | RegExp)[]): Promise<void> {
  for (const text of texts) {
    try {
      await part.filter({ hasText: text }).waitFor();
    } catch {
      throw new Error(`Expected ${text}, but there stands: ${await part.allInnerTexts()}`);
    }
  }
}
