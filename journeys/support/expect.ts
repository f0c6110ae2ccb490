import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';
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

/** Waits until `read` has given the same for a while, such as the position of a row in a list that still loads. */
export async function readSettled<Value>(read: () => Promise<Value>): Promise<Value> {
  let settled = await read();
  for (let repeats = 0; repeats < 5; ) {
    const value = await pause(50).then(read);
    repeats = isDeepStrictEqual(value, settled) ? repeats + 1 : 0;
    settled = value;
  }
  return settled;
}

/** Waits until `read` gives what is expected; fails with what it gave last. */
export async function eventually<Value>(read: () => Promise<Value>, expected: Value) {
  const end = Date.now() + 90_000;
  let value = await read();
  while (!isDeepStrictEqual(value, expected) && Date.now() < end) value = await pause(50).then(read);
  assert.deepEqual(value, expected);
}
