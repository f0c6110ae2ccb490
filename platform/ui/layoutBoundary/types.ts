import type { ReactNode } from 'react';

export interface LayoutBoundaryProps {
  /** Without one, it is as high as its content and no boundary. */
  height?: number;
  /** Without one, it fills what is around it. With one, its content is at the end. */
  width?: number;
  children: ReactNode;
}
