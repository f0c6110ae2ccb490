import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SpringInProps {
  /** How far below its place it appears, in points; less than nothing for above. It springs to `to` at once. */
  from: number;
  /** Where it stays, counted the same way. */
  to: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A view that springs up or down when it appears. */
export type SpringInComponent = ComponentType<SpringInProps>;
