import { type Dispatch, type SetStateAction, useState } from 'react';

/** State that is a text, empty at first, if no initial value says otherwise. */
export const useStableState = <Value = string>(
  initial = '' as Value,
): [Value, Dispatch<SetStateAction<Value>>] => useState(initial);
