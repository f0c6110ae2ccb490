// A checklist that belongs to one screen, and the context that hands it to the screen's rows.
import { createContext, type Dispatch, useContext, useMemo, useReducer, useState } from 'react';
import { getSelectedChecklistIds } from '@/hmt/core/store/checklist';
import type { Checklist } from '@/hmt/core/store/ducks';
import { noop } from '@/lib/noop';

export const checklistActions = {
  reset: (checklist: Checklist = {}) => ({ type: '@@checklist/reset', payload: checklist }) as const,
  toggleId: (id: number) => ({ type: '@@checklist/toggleId', payload: id }) as const,
  setIds: (ids: readonly number[], selected: boolean) =>
    ({ type: '@@checklist/setIds', payload: { ids, selected } }) as const,
};

type ChecklistAction = ReturnType<(typeof checklistActions)[keyof typeof checklistActions]>;

function checklistReducer(checklist: Checklist, action: ChecklistAction): Checklist {
  switch (action.type) {
    case '@@checklist/reset':
      return action.payload;
    case '@@checklist/toggleId':
      return { ...checklist, [action.payload]: !checklist[action.payload] };
    case '@@checklist/setIds': {
      const { ids, selected } = action.payload;
      return { ...checklist, ...Object.fromEntries(ids.map(id => [id, selected])) };
    }
  }
}

export interface ChecklistContextValue {
  isSelected(id: number): boolean;
  /** Stays the same. */
  dispatch: Dispatch<ChecklistAction>;
  /** In ascending order. */
  selectedIds: number[];
}

const nothing: Checklist = {};

/** Starts over whenever it is given another initial checklist, such as once a list has loaded. */
export function useChecklist(initial: Checklist = nothing): ChecklistContextValue {
  const [checklist, dispatch] = useReducer(checklistReducer, initial);
  const [lastInitial, setLastInitial] = useState(initial);
  if (lastInitial !== initial) {
    setLastInitial(initial);
    dispatch(checklistActions.reset(initial));
  }
  return useMemo(
    () => ({
      isSelected: id => checklist[id] ?? false,
      dispatch,
      selectedIds: getSelectedChecklistIds(checklist),
    }),
    [checklist],
  );
}

const ChecklistContext = createContext<ChecklistContextValue>({
  isSelected: () => false,
  dispatch: noop,
  selectedIds: [],
});

export const ChecklistContextProvider = ChecklistContext.Provider;
export const useChecklistContext = () => useContext(ChecklistContext);
