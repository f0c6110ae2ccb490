import type { ElementType, ReactNode } from 'react';
import type { Shape } from './types';

type AnyShape = { type: string; shapes?: AnyShape[] };
export type Elements = Record<Shape['type'] | 'stop', ElementType>;

/** Renders a drawing's shapes. Their order never changes, so the index is the key. */
export function renderShapes(shapes: AnyShape[], elements: Elements): ReactNode[] {
  return shapes.map(({ type, shapes: inner, ...attributes }, place) => {
    const Element = elements[type as keyof Elements];
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the shapes of a drawing never change places
      <Element key={place} {...attributes}>
        {inner && renderShapes(inner, elements)}
      </Element>
    );
  });
}
