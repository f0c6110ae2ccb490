import { type Dispatch, type SetStateAction, useState } from 'react';

/** State that starts as the caller's value, and returns to it whenever that changes. */
export function useSyncedState<Value>(source: Value): [Value, Dispatch<SetStateAction<Value>>] {
  const [state, setState] = useState(source);
  const [lastSource, setLastSource] = useState(source);
  if (!Object.is(source, lastSource)) {
    setLastSource(() => source);
    setState(() => source);
    return [source, setState];
  }
  return [state, setState];
}
