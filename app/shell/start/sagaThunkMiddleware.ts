// Middleware that pairs a saga thunk's request action with its response action.
import type { Middleware, UnknownAction } from '@reduxjs/toolkit';

interface Marker {
  name: string;
  key: string;
  type: 'REQUEST' | 'RESPONSE';
}

/**
 * `thunk` is `true` or holds a name on a request; an answer carries the whole marker.
 */
interface MarkedAction extends UnknownAction {
  type: string;
  payload?: unknown;
  error?: boolean;
  meta: { thunk: true | { name: string } | Marker };
}

interface Caller {
  resolve(answer: unknown): void;
  reject(error: unknown): void;
}

const isMarked = (action: unknown): action is MarkedAction =>
  Boolean((action as Partial<MarkedAction> | undefined)?.meta?.thunk);

/**
 * A saga answers with the `meta` it received, still typed 'REQUEST', so the key tells an answer,
 * not the type.
 */
const isAnswer = (thunk: MarkedAction['meta']['thunk']): thunk is Marker => thunk !== true && 'key' in thunk;

export function createSagaThunkMiddleware(): Middleware {
  const waiting = new Map<string, Caller>();

  return () => next => action => {
    if (!isMarked(action)) return next(action);
    const { thunk } = action.meta;

    if (isAnswer(thunk)) {
      const caller = waiting.get(thunk.key);
      if (!caller) throw new Error(`Nobody waits for the answer "${action.type}" to "${thunk.name}"`);
      // Removed before settling: a second answer with this key finds no caller and throws.
      waiting.delete(thunk.key);
      if (action.error) caller.reject(action.payload);
      else caller.resolve(action.payload);
      // The caller's code goes on in a later microtask, after the reducers have seen the answer.
      return next({ ...action, meta: { ...action.meta, thunk: { ...thunk, type: 'RESPONSE' } } });
    }

    const marker: Marker = {
      name: thunk === true ? action.type : thunk.name,
      key: Math.random().toFixed(16).slice(2),
      type: 'REQUEST',
    };
    return new Promise((resolve, reject) => {
      // Waiting must begin before the request goes on, since a saga can answer while `next` still
      // runs.
      waiting.set(marker.key, { resolve, reject });
      next({ ...action, meta: { ...action.meta, thunk: marker } });
    });
  };
}
