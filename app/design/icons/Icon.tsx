import { type ComponentType, useContext } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import type { LazyValue } from '@/app/core/lazy/lazyValue';
import { FontIcon, type IconProps } from './FontIcon';
import { defaultSize, findKey, uiFontFamily } from './glyphs';
import { familyOf, glyphNameOf } from './iconNames';
import { type LazyFamily, type OutlinePiece, outlineIn, outlineOf, pieceOf } from './outlines';
import { PathIcon } from './PathIcon';
import { ReskinContext } from './ReskinContext';

interface LazyIconProps extends Pick<IconProps, 'style'> {
  name: string;
  family: LazyFamily;
  piece: LazyValue<OutlinePiece>;
  size: number;
}

/** Only icons that are still waiting subscribe to their piece: a subscription each would slow a long list. */
function LazyIcon({ name, family, piece: { useValue }, size, style }: LazyIconProps) {
  const tables = useValue();
  const path = tables && outlineIn(tables[family], findKey(name));
  return <PathIcon path={path} size={size} style={style} />;
}

export function OutlineIcon({ name = '', filled, iconType, size = defaultSize, style }: IconProps) {
  const { isReskinEnabled } = useContext(ReskinContext);
  const glyph = glyphNameOf(name, isReskinEnabled);
  const family = familyOf(iconType, filled);
  const path = outlineOf(glyph, family);
  if (family === uiFontFamily) return <PathIcon path={path} size={size} viewBoxSize={1024} style={style} />;
  const piece = path ? undefined : pieceOf(glyph);
  return piece ? (
    <LazyIcon name={glyph} family={family} piece={piece} size={size} style={style} />
  ) : (
    <PathIcon path={path} size={size} style={style} />
  );
}

/**
 * An icon by name, in its style's color. Screen readers skip it, so the parent must label a standalone icon.
 */
export const Icon: ComponentType<IconProps> = supportedFeatures.SVG_ICON_FONT() ? OutlineIcon : FontIcon;
