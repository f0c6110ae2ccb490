// Knobs: values that a story or decorator reads during render and that can be edited live.
import { createContext, use } from 'react';
import type { Knob, Range, Session } from './session';

interface Knobs {
  session: Pick<Session, 'declare'>;
  owner: string;
  turned: Readonly<Record<string, string>>;
}

/** Whoever reads a knob subscribes to this, and so re-renders when one changes. */
export const KnobContext = createContext<Knobs | undefined>(undefined);

function turnedTo(knob: Omit<Knob, 'key' | 'owner'>): string | undefined {
  const knobs = use(KnobContext);
  return knobs?.turned[knobs.session.declare({ ...knob, owner: knobs.owner })];
}

export function boolean(label: string, value: boolean): boolean {
  const turned = turnedTo({ kind: 'boolean', label, initial: String(value) });
  return turned === undefined ? value : turned === 'true';
}

export const text = (label: string, value: string): string =>
  turnedTo({ kind: 'text', label, initial: value }) ?? value;

export const isColor = (written: string) => /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.test(written);

export function color(label: string, value: string): string {
  const turned = turnedTo({ kind: 'color', label, initial: value });
  return turned !== undefined && isColor(turned) ? turned : value;
}

/** With a range it is shown as a slider. */
export function number(label: string, value: number, range?: Range): number {
  const turned = turnedTo({ kind: 'number', label, initial: String(value), range });
  return turned?.trim() && Number.isFinite(Number(turned)) ? Number(turned) : value;
}

const chosenBy =
  (kind: 'select' | 'radios') =>
  <Value>(label: string, choices: Readonly<Record<string, Value>>, value: Value): Value => {
    const initial = Object.keys(choices).find(name => choices[name] === value) ?? '';
    const turned = turnedTo({ kind, label, initial, choices: Object.keys(choices) });
    return turned !== undefined && Object.hasOwn(choices, turned) ? (choices[turned] as Value) : value;
  };

/** One of many choices, by their labels. */
export const select = chosenBy('select');

/** The same for a few, all in sight. */
export const radios = chosenBy('radios');
