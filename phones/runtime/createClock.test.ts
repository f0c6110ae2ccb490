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
