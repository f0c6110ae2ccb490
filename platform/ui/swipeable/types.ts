import type { ComponentType, ReactNode, Ref } from 'react';

export interface SwipeableHandle {
  /** Reveals the actions behind the row's end. */
  openRight(): void;
  /** Slides the row back over its actions. */
  close(): void;
}

export interface SwipeableProps {
  ref?: Ref<SwipeableHandle>;
  /** Behind the row's end. A drag to the left snaps the row open to their width. */
  renderRightActions?(): ReactNode;
  /** Without its actions, and closed. */
  isDisabled?: boolean;
  children: ReactNode;
}

/**
 * A row that is dragged sideways to reveal its actions. A drag is no press on the row, and a press on an open row
 * closes it. In a browser, keyboard focus on an action opens the row.
 */
export type SwipeableComponent = ComponentType<SwipeableProps>;
