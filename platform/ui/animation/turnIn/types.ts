import type { ComponentType, ReactNode } from 'react';

export interface TurnInProps {
  /** Degrees by which it is turned when it appears. */
  from: number;
  /** Milliseconds until it is upright. */
  duration: number;
  children: ReactNode;
}

/** Something that turns into its place when it appears. */
export type TurnInComponent = ComponentType<TurnInProps>;
