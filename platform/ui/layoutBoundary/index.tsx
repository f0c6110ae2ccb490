// Only browsers need a boundary, so on phones the content has no box of its own.
import type { LayoutBoundaryProps } from './types';

export const LayoutBoundary = ({ children }: LayoutBoundaryProps) => children;
