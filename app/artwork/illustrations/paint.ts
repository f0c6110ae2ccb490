// Maps the color roles that illustrations use to actual colors, derived from the church's color.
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
