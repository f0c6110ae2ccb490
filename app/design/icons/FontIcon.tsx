import { Component, type ContextType } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Character } from './Character';
import { defaultSize, findCharacter } from './glyphs';
import { familyOf, glyphNameOf } from './iconNames';
import { ReskinContext } from './ReskinContext';

export interface IconProps {
  /** A glyph's name; a file's extension behind it doesn't count. An unknown one renders nothing. */
  name?: string;
  filled?: boolean;
  /** `IconType.UI` picks the interface glyphs, whatever `filled` says. */
  iconType?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
}

export class FontIcon extends Component<IconProps> {
  static override contextType = ReskinContext;

  override render() {
    const { isReskinEnabled } = this.context as ContextType<typeof ReskinContext>;
    const { name = '', filled, iconType, size, style } = this.props;
    return (
      <Character
        character={findCharacter(glyphNameOf(name, isReskinEnabled))}
        font={familyOf(iconType, filled)}
        size={size || defaultSize}
        style={style}
      />
    );
  }
}
