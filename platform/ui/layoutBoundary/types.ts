import type { ReactNode } from 'react';

export interface LayoutBoundaryProps {
  height: number;
  /** Without one, it fills its row. */
  width?: number;
  children: ReactNode;
}
