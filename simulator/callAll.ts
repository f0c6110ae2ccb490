/** Calls every listener; one that throws is reported and doesn't stop the others. */
export function callAll<Args extends unknown[]>(listeners: Iterable<(...args: Args) => void>, ...args: Args) {
  for (const listener of [...listeners]) {
    try {
      listener(...args);
    } catch (error) {
      console.error(error);
    }
  }
}
