// The kit's spacing steps, and the values that padding and margin props accept.
import type { ModuleTheme } from '@/hmt/core/host/theme';

/** Spacing steps in points. */
export const Size = { xxs: 2, xs: 4, sm: 8, md: 16, lg: 24, xl: 40, xxl: 48 } as const;

export const defaultBorderRadius = 4;

/** The smallest side of a touch area, in points. */
export const MIN_TOUCH_SIZE = 44;

type ThemeGutter = 'screen' | 'content' | 'full' | 'collapseScreen' | 'collapseContent' | 'collapseFull';

/** `true` is "md". The "collapse" gutters are negative: they undo the gutter of the view around. */
export type Gutter = boolean | number | keyof typeof Size | ThemeGutter | 'statusBarHeight';

const isSize = (value: unknown): value is keyof typeof Size => Object.hasOwn(Size, value as string);

export function mapGutterSize(value: Gutter, { gutters }: ModuleTheme): number {
  if (typeof value === 'number') return value;
  if (isSize(value)) return Size[value];
  switch (value) {
    case false:
    case 'statusBarHeight':
      return 0;
    case 'screen':
    case 'content':
    case 'full':
      return gutters[value];
    case 'collapseScreen':
      return -gutters.screen;
    case 'collapseContent':
      return -gutters.content;
    case 'collapseFull':
      return -(gutters.screen + gutters.content);
    default:
      return Size.md;
  }
}
