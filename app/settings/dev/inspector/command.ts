import type { Action } from '@reduxjs/toolkit';
import { put, type SagaGenerator } from 'typed-redux-saga';
import type { InspectorEntry } from '@/app/core/devTools';

/** What the inspector shows of a command. Without a preview, that is the JSON text of the whole result. */
export type CommandResult = Partial<Omit<InspectorEntry, 'name'>>;

/** A test flow that runs inside the app. Testers start it in the inspector. */
export interface Command {
  /** Unique within its group. */
  name: string;
  description: string;
  /** By the argument's name. */
  exampleArgs?: Record<string, string>;
  run(args: Record<string, string>): SagaGenerator<CommandResult>;
}

export interface CommandTable {
  [group: string]: Command[] | CommandTable;
}

/** A command that dispatches one action. */
export const dispatching = (
  name: string,
  description: string,
  createAction: () => Action,
  value = 'ok',
): Command => ({
  name,
  description,
  *run() {
    yield* put(createAction());
    return { value };
  },
});
