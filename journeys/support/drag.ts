import type { Locator } from 'playwright-core';

/** With the mouse, from the middle of the element. */
export async function drag(from: Locator, right: number, down: number): Promise<void> {
  const { x, y, width, height } = (await from.boundingBox())!;
  const { mouse } = from.page();
  await mouse.move(x + width / 2, y + height / 2);
  await mouse.down();
  await mouse.move(x + width / 2 + right, y + height / 2 + down, { steps: 8 });
  await mouse.up();
}
