import { createElement } from 'react';
import type { PopoverProps } from './types';

/** Renders as a `Popover` host element while it is visible, for tests to inspect. */
export const Popover = ({ visible, anchor, ...props }: PopoverProps) =>
  visible && anchor ? createElement('Popover', props) : null;
