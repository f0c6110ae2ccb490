// Style props: plain props, such as `paddingHorizontal` or `center`, that a component turns into a style.
import { type ComponentPropsWithRef, type ComponentType, createElement, type ElementType } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type ModuleTheme, useTheme } from '@/hmt/core/host/theme';

/** Style entries. Their values may be animated. */
type Styles = { -readonly [Name in keyof (ViewStyle & TextStyle)]?: unknown };
type Props = Readonly<Record<string, unknown>>;

/** A style, and the props that are left for the component. */
interface Split {
  styles: Styles;
  extraProps: Props;
}

type MapStyle = (value: never, theme: ModuleTheme, propName: string) => unknown;
type SplitProps<Own> = (props: Own & Props, theme: ModuleTheme) => Split;

/** Style props that belong together. `Own` are the props that it takes out. */
export interface StyleFamily<Own> {
  maps?: Record<string, MapStyle | undefined>;
  split?: SplitProps<Own>;
}

/** Copies the listed props into the style, or passes each value through `mapStyle`. */
export function buildStyleProps<Own>(
  styleProps: readonly (keyof Own & string)[],
  mapStyle?: MapStyle,
): StyleFamily<Own>;
/** Takes the family's props apart itself. */
export function buildStyleProps<Own>(split: SplitProps<Own>): StyleFamily<Own>;
export function buildStyleProps<Own>(
  source: readonly string[] | SplitProps<Own>,
  mapStyle?: MapStyle,
): StyleFamily<Own> {
  if (typeof source === 'function') return { split: source };
  return { maps: Object.fromEntries(source.map(name => [name, mapStyle])) };
}

/** The style props of all families in a list. */
export type StylePropsOf<Families extends readonly StyleFamily<never>[]> = Families extends readonly [
  StyleFamily<infer First>,
  ...infer Others extends readonly StyleFamily<never>[],
]
  ? First & StylePropsOf<Others>
  : unknown;

type AnyFamilies = readonly StyleFamily<never>[];

/** The props of all mapped families, so that one pass over a component's props is enough. */
const mapsOf = new WeakMap<AnyFamilies, Record<string, MapStyle | undefined>>();

function getMaps(families: AnyFamilies) {
  let maps = mapsOf.get(families);
  if (!maps) {
    maps = Object.assign(Object.create(null), ...families.map(family => family.maps));
    mapsOf.set(families, maps!);
  }
  return maps!;
}

function splitStyleProps(props: object, families: AnyFamilies, theme: ModuleTheme): Split {
  const maps = getMaps(families);
  const styles: Styles = {};
  let extraProps: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    // An undefined prop counts as absent, so that it doesn't hide a default.
    if (value === undefined) continue;
    if (name in maps) {
      const mapStyle = maps[name];
      styles[name as keyof Styles] = mapStyle ? mapStyle(value as never, theme, name) : value;
    } else {
      extraProps[name] = value;
    }
  }
  for (const { split } of families) {
    if (!split) continue;
    const own = split(extraProps as never, theme);
    Object.assign(styles, own.styles);
    extraProps = own.extraProps as Record<string, unknown>;
  }
  return { styles, extraProps };
}

const sheets = new Map<string, Styles>();

/** Sizes that change all the time would otherwise add rules without end. */
const MAX_SHEETS = 2000;

/**
 * Returns the same style sheet for equal styles. A browser turns it into class names once, while it processes and sets
 * an inline style for each element. Animated values and transforms stay inline.
 */
export function toSheet(styles: Styles): StyleProp<never> {
  let key = '';
  for (const name in styles) {
    const value = styles[name as keyof Styles];
    if (typeof value === 'object') return styles as never;
    key += `${name}:${value};`;
  }
  if (!sheets.has(key)) {
    if (sheets.size >= MAX_SHEETS) return styles as never;
    sheets.set(key, StyleSheet.create({ sheet: styles as ViewStyle }).sheet);
  }
  return sheets.get(key) as never;
}

interface Styled {
  style?: StyleProp<ViewStyle | TextStyle>;
}

/** The component's remaining props, with the computed style beneath its own `style`. */
export function useStyleProps<Given extends object, Families extends AnyFamilies>(
  props: Given & Styled,
  families: Families,
): Omit<Given, keyof StylePropsOf<Families> | 'style'> & { style: StyleProp<never> } {
  const { styles, extraProps } = splitStyleProps(props, families, useTheme());
  const sheet = toSheet(styles);
  return { ...extraProps, style: props.style ? [sheet, props.style] : sheet } as never;
}

/** Adds the families' style props to a component. */
export function withStyleProps<Base extends ElementType, const Families extends AnyFamilies>(
  Component: Base,
  families: Families,
  defaultProps?: object,
): ComponentType<Omit<ComponentPropsWithRef<Base>, keyof StylePropsOf<Families>> & StylePropsOf<Families>> {
  const Styled = (props: object) =>
    createElement<object>(Component, useStyleProps(withDefaults(props, defaultProps), families));
  return Styled as never;
}

function withDefaults(props: object, defaultProps?: object): object {
  if (!defaultProps) return props;
  const given = Object.entries(props).filter(([, value]) => value !== undefined);
  return { ...defaultProps, ...Object.fromEntries(given) };
}
