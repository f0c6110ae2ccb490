// The kit's families of style props.
import type { DimensionValue, ViewStyle } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import type { ModuleTheme } from '@/hmt/core/host/theme';
import { defaultBorderRadius, type Gutter, mapGutterSize } from './sizes';
import { buildStyleProps } from './styleProps';

type Side = '' | 'Top' | 'Right' | 'Bottom' | 'Left' | 'Horizontal' | 'Vertical';
/**
 * The list below has to name each of these too. A name that is only in the type would still
 * compile, but its value would be passed on as an ordinary prop.
 */
export type GutterProps = { [Name in `padding${Side}` | `margin${Side}`]?: Gutter };

/**
 * `mapGutterSize` turns each value into points, so `paddingHorizontal: true` becomes 16 and
 * `margin: 'sm'` becomes 8.
 */
export const gutterStyleProps = buildStyleProps<GutterProps>(
  [
    'padding',
    'paddingTop',
    'paddingRight',
    'paddingBottom',
    'paddingLeft',
    'paddingHorizontal',
    'paddingVertical',
    'margin',
    'marginTop',
    'marginRight',
    'marginBottom',
    'marginLeft',
    'marginHorizontal',
    'marginVertical',
  ],
  mapGutterSize,
);

export interface FlexProps
  extends Pick<ViewStyle, 'alignItems' | 'alignSelf' | 'flexDirection' | 'justifyContent'> {
  flex?: number | boolean;
}

/**
 * The mapper runs for all five names, so it has to hand strings such as 'center' through unchanged
 * and touch only booleans.
 */
export const flexStyleProps = buildStyleProps<FlexProps>(
  ['alignItems', 'alignSelf', 'flex', 'flexDirection', 'justifyContent'],
  (value: unknown) => {
    if (value === true) return 1;
    return value === false ? undefined : value;
  },
);

export type PositionProps = Pick<
  ViewStyle,
  | 'bottom'
  | 'height'
  | 'width'
  | 'minHeight'
  | 'maxHeight'
  | 'left'
  | 'opacity'
  | 'position'
  | 'right'
  | 'top'
  | 'maxWidth'
  | 'minWidth'
  | 'zIndex'
>;

/**
 * Without a mapper, the values reach the style as they are, so percentages and animated values
 * work here.
 */
export const positionStyleProps = buildStyleProps<PositionProps>([
  'bottom',
  'height',
  'width',
  'minHeight',
  'maxHeight',
  'left',
  'opacity',
  'position',
  'right',
  'top',
  'maxWidth',
  'minWidth',
  'zIndex',
]);

export interface PositionAliasProps {
  /** A circle of this size. */
  circularDiameter?: number;
  /** Covers the view around it. */
  fullScreen?: boolean;
  fullWidth?: boolean;
  fullHeight?: boolean;
  /** Lays its children out in a row. */
  horizontal?: boolean;
  /** Centers its children both ways. */
  center?: boolean;
}

/**
 * Later entries win: `circularDiameter: 40` with `fullWidth` is '100%' wide, 40 high and has a
 * radius of 20. A diameter of 0 adds nothing. Mapped props are copied before any family's split
 * runs, so `fullWidth` also beats a given `width`.
 */
export const positionAliasStyleProps = buildStyleProps<PositionAliasProps>(
  ({ circularDiameter, fullScreen, fullWidth, fullHeight, horizontal, center, ...extraProps }) => ({
    styles: {
      ...(circularDiameter && {
        width: circularDiameter,
        height: circularDiameter,
        borderRadius: circularDiameter / 2,
      }),
      ...(fullScreen && { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }),
      ...(fullWidth && { width: '100%' satisfies DimensionValue }),
      ...(fullHeight && { height: '100%' satisfies DimensionValue }),
      ...(horizontal && { flexDirection: 'row' }),
      ...(center && { justifyContent: 'center', alignItems: 'center' }),
    },
    extraProps,
  }),
);

/** A key of the theme's colors, or a color itself. */
export type ColorValue = Color | (string & {});

/**
 * A string that isn't a key of the theme's colors, such as 'tomato', comes back unchanged.
 */
export const getColor = (value: ColorValue, { colors }: ModuleTheme): string =>
  colors[value as Color] ?? value;

export interface ColorProps {
  color?: ColorValue;
  backgroundColor?: ColorValue;
}

export const colorStyleProps = buildStyleProps<ColorProps>(['color', 'backgroundColor'], getColor);

export interface BorderProps {
  /** A line on all sides with rounded corners. With one of the sides below, only there, with square corners. */
  border?: boolean;
  borderTop?: boolean;
  borderRight?: boolean;
  borderBottom?: boolean;
  borderLeft?: boolean;
  /**
   * The left and right sides, not a horizontal line.
   */
  borderHorizontal?: boolean;
  /**
   * The top and bottom sides.
   */
  borderVertical?: boolean;
  borderColor?: ColorValue;
  /** `true` is the kit's own radius. */
  borderRadius?: number | boolean;
  borderStyle?: ViewStyle['borderStyle'];
  /**
   * Sets all four sides, even those that a single-side prop left at 0.
   */
  borderWidth?: number;
}

/**
 * The entries go from general to specific, and later ones win: first the look that `border` or a
 * side brings, then what is given outright. So `border` with `borderRadius: false` keeps its lines
 * but has a radius of 0. The width is written for each side, since a plain `borderWidth` would
 * lose to the side widths already there.
 */
export const borderStyleProps = buildStyleProps<BorderProps>(
  (
    {
      border,
      borderTop,
      borderRight,
      borderBottom,
      borderLeft,
      borderHorizontal,
      borderVertical,
      borderColor,
      borderRadius,
      borderStyle,
      borderWidth,
      ...extraProps
    },
    theme,
  ) => {
    const top = borderTop || borderVertical;
    const right = borderRight || borderHorizontal;
    const bottom = borderBottom || borderVertical;
    const left = borderLeft || borderHorizontal;
    // One side is enough to switch off the rest, even if `border` is set too.
    const hasSide = top || right || bottom || left;
    // `borderBottom` alone gives 0, 0, 1, 0 for top, right, bottom and left; plain `border` gives
    // 1 for all four.
    const widthOf = (isShown?: boolean) => (isShown || !hasSide ? 1 : 0);
    return {
      styles: {
        ...((border || hasSide) && {
          borderRadius: hasSide ? 0 : defaultBorderRadius,
          borderColor: theme.colors[theme.isDarkMode ? Color.blueGreyDark255 : Color.separator],
          borderStyle: 'solid',
          borderTopWidth: widthOf(top),
          borderRightWidth: widthOf(right),
          borderBottomWidth: widthOf(bottom),
          borderLeftWidth: widthOf(left),
        }),
        ...(borderRadius !== undefined && { borderRadius: getBorderRadius(borderRadius) }),
        ...(borderStyle && { borderStyle }),
        ...(borderWidth !== undefined && {
          borderTopWidth: borderWidth,
          borderRightWidth: borderWidth,
          borderBottomWidth: borderWidth,
          borderLeftWidth: borderWidth,
        }),
        ...(borderColor && { borderColor: getColor(borderColor, theme) }),
      },
      extraProps,
    };
  },
);

function getBorderRadius(radius: number | boolean): number {
  if (typeof radius === 'number') return radius;
  return radius ? defaultBorderRadius : 0;
}

/** The style props of every view of the kit. */
export const viewStyleProps = [
  borderStyleProps,
  colorStyleProps,
  flexStyleProps,
  gutterStyleProps,
  positionStyleProps,
  positionAliasStyleProps,
] as const;
