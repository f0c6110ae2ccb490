import { type ComponentType, useContext } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { FontIcon, type IconProps } from './FontIcon';
import { defaultSize, type IconFamily, uiFontFamily } from './glyphs';
import { familyOf, glyphNameOf } from './iconNames';
import { outlineOf, useLazyOutline } from './outlines';
import { PathIcon } from './PathIcon';
import { ReskinContext } from './ReskinContext';

interface LazyIconProps extends Pick<IconProps, 'style'> {
  name: string;
  family: Exclude<IconFamily, typeof uiFontFamily>;
  size: number;
}

/** Only icons that have nothing to draw yet listen for their outlines: a long list of them would feel it. */
const LazyIcon = ({ name, family, size, style }: LazyIconProps) => (
  <PathIcon path={useLazyOutline(name, family)} size={size} style={style} />
);

export function OutlineIcon({ name = '', filled, iconType, size = defaultSize, style }: IconProps) {
  const { isReskinEnabled } = useContext(ReskinContext);
  const glyph = glyphNameOf(name, isReskinEnabled);
  const family = familyOf(iconType, filled);
  const path = outlineOf(glyph, family);
  if (family === uiFontFamily) return <PathIcon path={path} size={size} viewBoxSize={1024} style={style} />;
  return path ? (
    <PathIcon path={path} size={size} style={style} />
  ) : (
    <LazyIcon name={glyph} family={family} size={size} style={style} />
  );
}

/**
 * An icon by name, in its style's color. Screen readers skip it, so the parent must label a standalone icon.
 */
export const Icon: ComponentType<IconProps> = supportedFeatures.SVG_ICON_FONT() ? OutlineIcon : FontIcon;
