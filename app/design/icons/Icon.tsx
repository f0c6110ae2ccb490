import { type ComponentType, useContext } from 'react';
import { supportedFeatures } from '../../shell/capabilities';
import { FontIcon, type IconProps } from './FontIcon';
import { defaultSize, type IconFamily, uiFontFamily } from './glyphs';
import { familyOf, glyphNameOf } from './iconNames';
import { uiOutline, useStreamlineOutline } from './outlines';
import { PathIcon } from './PathIcon';
import { ReskinContext } from './ReskinContext';

interface StreamlineProps extends Pick<IconProps, 'style'> {
  name: string;
  family: Exclude<IconFamily, typeof uiFontFamily>;
  size: number;
}

const StreamlineIcon = ({ name, family, size, style }: StreamlineProps) => (
  <PathIcon path={useStreamlineOutline(name, family)} size={size} style={style} />
);

export function OutlineIcon({ name = '', filled, iconType, size = defaultSize, style }: IconProps) {
  const { isReskinEnabled } = useContext(ReskinContext);
  const glyph = glyphNameOf(name, isReskinEnabled);
  const family = familyOf(iconType, filled);
  return family === uiFontFamily ? (
    <PathIcon path={uiOutline(glyph)} size={size} viewBoxSize={1024} style={style} />
  ) : (
    <StreamlineIcon name={glyph} family={family} size={size} style={style} />
  );
}

/** An icon by name, in the colour of its style. Beside a text it is silent; alone, whoever shows it names it. */
export const Icon: ComponentType<IconProps> = supportedFeatures.SVG_ICON_FONT() ? OutlineIcon : FontIcon;
