import type { ComponentProps, ComponentType } from 'react';
import type { TouchableOpacity } from '@/platform/ui/touch';

export interface PressDownLook {
  /** Scale factors that are reached while it is held. */
  activeScale?: number;
  activeScaleX?: number;
  activeScaleY?: number;
  /** How far down it moves, in points. */
  activeTranslateY?: number;
}

/** A touchable that shrinks or moves while it is held. */
export type PressDownTouchableComponent = ComponentType<
  ComponentProps<typeof TouchableOpacity> & PressDownLook
>;
