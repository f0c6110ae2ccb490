// Pictures name colours by their part in the picture. Here each gets the one that it has in a church.
import type { Shape } from '@/platform/ui/drawing/types';

export type Path = Extract<Shape, { type: 'path' }>;

export type Colors = Readonly<Record<string, string>>;

export function paint<Part extends object>(shapes: readonly Part[], colors: Colors): Part[] {
  return shapes.map(shape => {
    const attributes = Object.entries(shape).map(([name, value]) => [
      name,
      name === 'shapes' ? paint(value as Shape[], colors) : (colors[value] ?? value),
    ]);
    return Object.fromEntries(attributes);
  });
}
