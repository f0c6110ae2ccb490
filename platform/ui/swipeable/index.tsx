import { GestureRow } from './GestureRow';
import type { SwipeableComponent } from './types';

export const Swipeable: SwipeableComponent = GestureRow;
