import { setTimeout as pause } from 'node:timers/promises';
import { createClock } from './createClock';

test('a frozen clock stands still on a slow machine, and runs what is due while time passes', async () => {
  const clock = createClock({ isFrozen: true });
  const begun = clock.now();
  const ran: [string, number][] = [];
  const start = (name: string, milliseconds: number) =>
    clock.start(() => ran.push([name, clock.now() - begun]), milliseconds);
  start('second', 20);
  start('first', 5);
  start('never', 31);
  await pause(40);
  expect([ran, clock.now()]).toEqual([[], begun]);
  await clock.pass(30, async () => {});
  expect(ran).toEqual([
    ['first', 5],
    ['second', 20],
  ]);
  expect(clock.now()).toBe(begun + 30);
});

test('on a slow machine, no more time passes than was asked for', async () => {
  const clock = createClock();
  const begun = clock.now();
  let isLongPress = false;
  clock.start(() => {
    isLongPress = true;
  }, 500);
  await clock.pass(60, () => pause(600));
  expect(isLongPress).toBe(false);
  expect(clock.now() - begun).toBeLessThan(500);
  await clock.pass(500, async () => {});
  expect(isLongPress).toBe(true);
});
