import { AnchoredBox } from './AnchoredBox';
import type { PopoverComponent } from './types';

export const Popover: PopoverComponent = ({ visible, anchor, ...box }) =>
  visible && anchor ? <AnchoredBox {...box} anchor={anchor} /> : null;
