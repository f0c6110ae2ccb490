import type { Locator } from 'playwright-core';

/** Waits until that element contains all the texts; fails with its actual text. */
export async function expectText(part: Locator, ...texts: (string | RegExp)[]): Promise<void> {
  for (const text of texts) {
    try {
      await part.filter({ hasText: text }).waitFor();
    } catch {
      throw new Error(`Expected ${text}, but there stands: ${await part.allInnerTexts()}`);
    }
  }
}
