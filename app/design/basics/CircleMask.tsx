import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { LazySvgIcon } from '@/app/design/icons/LazySvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { CachedPicture } from '@/platform/ui/picture';
import type { PictureSource } from '@/platform/ui/picture/types';

interface Props {
  color?: string;
  circleSize?: number;
  icon?: string;
  iconColor?: string;
  iconType?: IconType;
  image?: PictureSource;
  /** The size of the icon or the picture. */
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

const onLight = { disc: Colors.GREY_LIGHT_300, icon: Colors.GREY_LIGHT_100 };
const onDark = { disc: Colors.GREY_DARK_300, icon: Colors.GREY_DARK_100 };

/** An icon or image in a circle, for empty states. */
export function CircleMask({
  color,
  circleSize = 90,
  icon,
  iconColor,
  iconType = IconType.UI,
  image,
  size = 60,
  containerStyle,
}: Props) {
  const { isDarkMode } = useTheme();
  const defaults = isDarkMode ? onDark : onLight;
  const fill = iconColor ?? defaults.icon;
  const disc = {
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    backgroundColor: color ?? defaults.disc,
  };
  return (
    <View style={[styles.disc, disc, containerStyle]}>
      {icon &&
        (iconType === IconType.SVG ? (
          <LazySvgIcon name={icon} fill={fill} width={size} height={size} />
        ) : (
          <Icon name={icon} iconType={iconType} size={size} style={{ color: fill }} />
        ))}
      {image && <CachedPicture source={image} style={{ width: size, height: size }} />}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
