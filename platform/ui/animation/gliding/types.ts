import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Shape {
  /** Points from the edges of its parent. */
  bottom: number;
  left: number;
  right: number;
  height: number;
  borderRadius: number;
  borderColor: string;
  backgroundColor: string;
}

export interface GlidingBoxProps {
  shape: Shape;
  /** Milliseconds from one shape to the next. */
  duration: number;
  /** Its place is out of sight: once there, nobody comes upon what it holds. */
  isAway: boolean;
  /** What stays the same. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A box that glides from each shape to the next. */
export type GlidingBoxComponent = ComponentType<GlidingBoxProps>;
