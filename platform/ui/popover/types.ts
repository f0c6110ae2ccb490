import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewInstance, ViewStyle } from 'react-native';

export type Placement = 'top' | 'bottom' | 'left' | 'right';

export interface PopoverProps {
  visible: boolean;
  /** What it points at. Without it, or when it is no longer on the screen, nothing is shown. */
  anchor?: ViewInstance | null;
  /** The side of the anchor that it is shown on, as long as there is room. */
  placement: Placement;
  /** Its `backgroundColor` is the arrow's. */
  arrowStyle?: StyleProp<ViewStyle>;
  /** The style of the box around the content. */
  popoverStyle?: StyleProp<ViewStyle>;
  /** The style of the backdrop. */
  backgroundStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A box beside something that it explains. The rest of the screen stays in use meanwhile. On a phone it is
 * rendered at its own place in the tree: put it behind what it may cover.
 */
export type PopoverComponent = ComponentType<PopoverProps>;
