// Routines: named requests with five action stages. TRIGGER starts one, SUCCESS or FAILURE carries the
// result, and FULFILL ends it.
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';

export type RoutineAction<Payload> = {
  type: string;
  payload: Payload;
  error?: true;
  meta?: {
    /** On FAILURE: the worker that failed. */
    sagaName?: string;
    /** On FULFILL: a newer TRIGGER has taken over, so the request still runs. */
    replaced?: boolean;
  };
};

type Stage<Payload> = (payload: Payload) => RoutineAction<Payload>;

/** Called as a function, a routine makes its TRIGGER. */
export interface Routine<Payload = void, Result = unknown> extends Stage<Payload> {
  TRIGGER: string;
  REQUEST: string;
  SUCCESS: string;
  FAILURE: string;
  FULFILL: string;
  trigger: Stage<Payload>;
  request: Stage<unknown>;
  success: Stage<Result>;
  failure: Stage<unknown>;
  fulfill: Stage<void>;
}

const stage =
  <Payload>(type: string): Stage<Payload> =>
  payload =>
    ({
      type,
      ...(payload !== undefined && { payload }),
      ...(payload instanceof Error && { error: true }),
    }) as RoutineAction<Payload>;

export function createRoutine<Payload = void, Result = unknown>(name: string): Routine<Payload, Result> {
  const types = {
    TRIGGER: `${name}/TRIGGER`,
    REQUEST: `${name}/REQUEST`,
    SUCCESS: `${name}/SUCCESS`,
    FAILURE: `${name}/FAILURE`,
    FULFILL: `${name}/FULFILL`,
  };
  return Object.assign(stage<Payload>(types.TRIGGER), types, {
    trigger: stage<Payload>(types.TRIGGER),
    request: stage<unknown>(types.REQUEST),
    success: stage<Result>(types.SUCCESS),
    failure: stage<unknown>(types.FAILURE),
    fulfill: stage<void>(types.FULFILL),
  });
}

export interface RoutineState {
  loading: boolean;
  /** What the last FAILURE carried, until a SUCCESS. */
  error: unknown;
}

interface RoutineReducerOptions<State, Payload, Result> {
  routine: Routine<Payload, Result>;
  initialState: State;
  /** The first five give the members to change. */
  onTrigger?(state: State, payload: Payload): Partial<State>;
  onRequest?(state: State, payload: unknown): Partial<State>;
  onSuccess?(state: State, payload: Result): Partial<State>;
  onFailure?(state: State, payload: unknown): Partial<State>;
  onFulfill?(state: State): Partial<State>;
  /** Gives a whole new state, or nothing to keep the old one. */
  onNonRoutine?(state: State, action: UnknownAction): State | null | undefined;
}

/** A reducer that follows one routine: whether it runs, and how it last failed. */
export function createRoutineReducer<State extends RoutineState, Payload, Result>({
  routine,
  initialState,
  onTrigger,
  onRequest,
  onSuccess,
  onFailure,
  onFulfill,
  onNonRoutine,
}: RoutineReducerOptions<State, Payload, Result>): Reducer<State> {
  return (state = initialState, action) => {
    const { payload, meta } = action as unknown as RoutineAction<never>;
    switch (action.type) {
      case routine.TRIGGER:
        return { ...state, ...onTrigger?.(state, payload), loading: true };
      case routine.REQUEST:
        return { ...state, ...onRequest?.(state, payload) };
      case routine.SUCCESS:
        return { ...state, ...onSuccess?.(state, payload), error: null };
      case routine.FAILURE:
        return { ...state, error: payload, ...onFailure?.(state, payload) };
      case routine.FULFILL:
        return { ...state, ...onFulfill?.(state), loading: meta?.replaced ? state.loading : false };
      default:
        return onNonRoutine?.(state, action) ?? state;
    }
  };
}
