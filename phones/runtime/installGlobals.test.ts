import { createRuntime } from './createRuntime';
import { installGlobals } from './installGlobals';

test('held timers run once afterwards, in their order, and an interval goes on from then', async () => {
  const fail = (error: unknown) => {
    throw error;
  };
  const runtime = createRuntime(fail);
  const { holdTimers } = installGlobals(runtime, { log() {}, handleError: fail });
  const { setTimeout, setInterval, clearTimeout } = runtime.global;
  const ran: string[] = [];
  setInterval(() => ran.push('interval'), 400);
  setTimeout(() => ran.push('second'), 600);
  setTimeout(() => ran.push('first'), 100);
  const cancelled = setTimeout(() => ran.push('cancelled'), 100);

  holdTimers(true);
  await runtime.pass(2000);
  clearTimeout(cancelled);
  expect(ran).toEqual([]);
  holdTimers(false);
  await runtime.pass(100);
  expect(ran).toEqual(['first', 'interval', 'second']);
  await runtime.pass(400);
  expect(ran).toEqual(['first', 'interval', 'second', 'interval']);
  runtime.stop();
});
