import type { ComponentType, ReactNode, Ref } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export interface SwipeableHandle {
  /** Reveals the actions behind the row's start. */
  openLeft(): void;
  /** Reveals the actions behind the row's end. */
  openRight(): void;
  /** Slides the row back over its actions. */
  close(): void;
}

/** From 0, closed, to 1, open. */
export type SwipeProgress = Animated.AnimatedInterpolation<number>;

export interface SwipeableProps {
  ref?: Ref<SwipeableHandle>;
  /** Behind the row's start. A drag to the right snaps the row open to their width. */
  renderLeftActions?(progress: SwipeProgress): ReactNode;
  /** Behind the row's end. A drag to the left snaps the row open to their width. */
  renderRightActions?(progress: SwipeProgress): ReactNode;
  /** How far a drag has to go to open the row. By default it is half the actions' width. */
  threshold?: number;
  /** Called as soon as the row starts to open. */
  onWillOpen?(): void;
  onWillClose?(): void;
  /** Without its actions, and closed. */
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A row that is dragged sideways to reveal its actions. A drag is no press on the row, and a press on an open row
 * closes it. In a browser, keyboard focus on an action opens the row.
 */
export type SwipeableComponent = ComponentType<SwipeableProps>;
