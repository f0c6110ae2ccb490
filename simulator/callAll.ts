/** Calls each listener; one that fails is reported and keeps the news from nobody. */
export function callAll<Args extends unknown[]>(listeners: Iterable<(...args: Args) => void>, ...args: Args) {
  for (const listener of [...listeners]) {
    try {
      listener(...args);
    } catch (error) {
      console.error(error);
    }
  }
}
