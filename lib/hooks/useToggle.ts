import { useCallback, useState } from 'react';

/** A boolean, and functions that set it to true, to false, and to its opposite. */
export function useToggle(
  initial = false,
): [value: boolean, setOn: () => void, setOff: () => void, toggle: () => void] {
  const [value, setValue] = useState(initial);
  return [
    value,
    useCallback(() => setValue(true), []),
    useCallback(() => setValue(false), []),
    useCallback(() => setValue(current => !current), []),
  ];
}
