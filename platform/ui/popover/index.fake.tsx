import { createElement } from 'react';
import type { PopoverProps } from './types';

/** Stands in a test's tree as `Popover` as long as it can be seen. */
export const Popover = ({ visible, anchor, ...props }: PopoverProps) =>
  visible && anchor ? createElement('Popover', props) : null;
