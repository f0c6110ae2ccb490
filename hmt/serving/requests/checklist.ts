// A checklist that belongs to one screen, and the context that hands it to the screen's rows.
import { legacy_createStore } from '@reduxjs/toolkit';
import { createContext, useContext, useState } from 'react';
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

function checklistReducer(checklist: Checklist = {}, action: ChecklistAction): Checklist {
  switch (action.type) {
    case '@@checklist/reset':
      return action.payload;
    case '@@checklist/toggleId':
      return { ...checklist, [action.payload]: !checklist[action.payload] };
    case '@@checklist/setIds': {
      const { ids, selected } = action.payload;
      return { ...checklist, ...Object.fromEntries(ids.map(id => [id, selected])) };
    }
    // Redux sends one of its own first.
    default:
      return checklist;
  }
}

export interface ChecklistContextValue {
  isSelected(id: number): boolean;
  dispatch(action: ChecklistAction): void;
  /** In ascending order. */
  getSelectedIds(): number[];
  subscribe(listener: () => void): () => void;
}

function createChecklistStore(initial: Checklist): ChecklistContextValue {
  const { dispatch, getState, subscribe } = legacy_createStore(checklistReducer, initial);
  return {
    isSelected: id => getState()[id] ?? false,
    dispatch,
    getSelectedIds: () => getSelectedChecklistIds(getState()),
    subscribe,
  };
}

const nothing: Checklist = {};

/**
 * Starts over whenever it is given another initial checklist, such as once a list has loaded. The component doesn't
 * re-render when something is ticked: each row follows the checklist by itself.
 */
export function useChecklist(initial: Checklist = nothing): ChecklistContextValue {
  const [current, setCurrent] = useState(() => ({ initial, checklist: createChecklistStore(initial) }));
  if (current.initial === initial) return current.checklist;
  const checklist = createChecklistStore(initial);
  setCurrent({ initial, checklist });
  return checklist;
}

const ChecklistContext = createContext<ChecklistContextValue>({
  isSelected: () => false,
  dispatch: noop,
  getSelectedIds: () => [],
  subscribe: () => noop,
});

export const ChecklistContextProvider = ChecklistContext.Provider;
export const useChecklistContext = () => useContext(ChecklistContext);
