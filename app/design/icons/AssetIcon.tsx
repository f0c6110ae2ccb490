import { Component, type ComponentType } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { DeviceUtil } from '@/platform/device';
import { charMap, charMapHex, defaultSize } from './assetGlyphs';
import { Character } from './Character';
import { outlineIn } from './outlines';
import { PathIcon } from './PathIcon';
import androidOutlines from './tables/asset-android.json';
import iosOutlines from './tables/asset-ios.json';

interface Props {
  name: string;
  size?: number;
  style?: StyleProp<TextStyle>;
}

export const fontFamily = `asset-${DeviceUtil.os}` as const;

const outlines = DeviceUtil.os === 'ios' ? iosOutlines : androidOutlines;

export class AssetFontIcon extends Component<Props> {
  override render() {
    const { name, size, style } = this.props;
    return (
      <Character character={charMap.get(name)} font={fontFamily} size={size || defaultSize} style={style} />
    );
  }
}

const AssetOutlineIcon = ({ name, size = defaultSize, style }: Props) => (
  <PathIcon path={outlineIn(outlines, charMapHex.get(name))} size={size} style={style} />
);

/** A navigation icon in the platform's style. */
export const AssetIcon: ComponentType<Props> = supportedFeatures.SVG_ICON_FONT()
  ? AssetOutlineIcon
  : AssetFontIcon;
