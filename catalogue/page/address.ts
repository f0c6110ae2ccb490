// Reads and writes a story's URL, which includes every changed knob by its label.
import type { SessionState } from '@/catalogue/engine/session';

type Shown = Pick<SessionState, 'chosen' | 'turned'>;

export function readAddress(query: string): Shown {
  const { title, story, ...turned } = Object.fromEntries(new URLSearchParams(query));
  return { chosen: title && story ? { title, story } : undefined, turned };
}

export const writeAddress = ({ chosen, turned }: Shown) =>
  `?${new URLSearchParams({ ...chosen, ...turned })}`;
