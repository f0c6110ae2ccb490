/** Calls `create` once for each key and remembers its result, for selector factories. */
export function memoizeByKey<Key, Result>(create: (key: Key) => Result): (key: Key) => Result {
  const made = new Map<Key, Result>();
  return key => {
    if (!made.has(key)) made.set(key, create(key));
    return made.get(key) as Result;
  };
}
