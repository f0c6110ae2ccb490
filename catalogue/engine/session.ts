// The catalogue's session: selected story, knob values and log. It is plain data, so that the page's iframes
// and its panels can share it.

export interface Knob {
  /** Who reads it: a decorator, or "story". */
  owner: string;
  label: string;
  /** Names it in an address: the label, unless another owner had it first. */
  key: string;
  kind: 'boolean' | 'text' | 'color' | 'number' | 'select' | 'radios';
  /** Its value before anybody turns it. Values are texts; for choices it is the choice's label. */
  initial: string;
  choices?: readonly string[];
  range?: Range;
}

export interface Range {
  min: number;
  max: number;
  step?: number;
}

export interface LogEntry {
  id: number;
  name: string;
  args: readonly string[];
}

export interface StoryContext {
  title: string;
  story: string;
}

export interface SessionState {
  titles: readonly { title: string; stories: readonly string[] }[];
  /** The stories of each member of the snapshot lists. */
  snapshots: readonly (readonly StoryContext[])[];
  chosen?: StoryContext;
  /** What somebody has set, by the knobs' keys. */
  turned: Readonly<Record<string, string>>;
  /** The knobs of what is shown now. */
  knobs: readonly Knob[];
  log: readonly LogEntry[];
}

export interface Session {
  readonly state: SessionState;
  subscribe(listener: () => void): () => void;
  list(stories: Pick<SessionState, 'titles' | 'snapshots'>): void;
  open(title: string, story: string): void;
  close(): void;
  turn(key: string, value: string): void;
  /** Called while rendering. Returns the key under which the knob's value is found. */
  declare(knob: Omit<Knob, 'key'>): string;
  write(name: string, args: readonly string[]): void;
  clearLog(): void;
}

export const storyOwner = 'story';

const loggedAtMost = 100;

export function createSession(start: Partial<SessionState> = {}): Session {
  let state: SessionState = { titles: [], snapshots: [], turned: {}, knobs: [], log: [], ...start };
  let entries = 0;
  const listeners = new Set<() => void>();
  const tell = () => {
    for (const listener of [...listeners]) listener();
  };
  const change = (part: Partial<SessionState>) => {
    state = { ...state, ...part };
    tell();
  };

  /** The next story starts with its own knobs as they are. */
  const choose = (chosen: SessionState['chosen']) => {
    const [gone, kept] = [true, false].map(isOfStory =>
      state.knobs.filter(knob => (knob.owner === storyOwner) === isOfStory),
    );
    const turned = { ...state.turned };
    for (const { key } of gone!) delete turned[key];
    change({ chosen, turned, knobs: kept });
  };

  return {
    get state() {
      return state;
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    list: change,
    open: (title, story) => choose({ title, story }),
    close: () => choose(undefined),
    turn: (key, value) => change({ turned: { ...state.turned, [key]: value } }),
    declare(knob) {
      const { owner, label } = knob;
      const sameLabel = state.knobs.filter(it => it.label === label);
      const known = sameLabel.find(it => it.owner === owner);
      if (known) return known.key;
      const key = sameLabel.length ? `${owner}.${label}` : label;
      state = { ...state, knobs: [...state.knobs, { ...knob, key }] };
      Promise.resolve().then(tell); // listeners must not be called during a render
      return key;
    },
    write(name, args) {
      entries += 1;
      change({ log: [{ id: entries, name, args }, ...state.log].slice(0, loggedAtMost) });
    },
    clearLog: () => change({ log: [] }),
  };
}
