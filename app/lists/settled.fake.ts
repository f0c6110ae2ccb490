// Test helper that waits until reads, renders and the list's measurements have settled.
import { act } from '@testing-library/react-native';

/** Only for work that never ends, such as a render loop. */
const maxTurns = 1000;

/**
 * The fake disk and database answer at once, so unfinished work can only be waiting for the next turn of the event
 * loop or the next frame. Turns are run until one passes in which nothing asks for another.
 */
export async function settled(): Promise<void> {
  for (let turn = 0; turn < maxTurns; turn++) {
    if (!(await runTurn())) return;
  }
  throw new Error(`Still busy after ${maxTurns} turns of the event loop`);
}

/** Resolves to whether the turn scheduled more work. Under Jest, an animation frame is a timeout without delay. */
async function runTurn(): Promise<boolean> {
  const { setTimeout } = globalThis;
  let hasMoreWork = false;
  globalThis.setTimeout = new Proxy(setTimeout, {
    apply(target, self, args) {
      hasMoreWork ||= !args[1];
      return Reflect.apply(target, self, args);
    },
  });
  try {
    await act(() => new Promise(resolve => setTimeout(resolve)));
  } finally {
    globalThis.setTimeout = setTimeout;
  }
  return hasMoreWork;
}
