import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  onPress?: () => void;
  disabled?: boolean;
  /** Colors the arrow and the caption. */
  tintColor?: string;
  iconStyle?: StyleProp<ImageStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

export function ShareButton({ onPress, disabled, tintColor, iconStyle, labelStyle }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Share', 'button')}
      disabled={disabled}
      hitSlop={touchArea}
      onPress={onPress}
      style={styles.row}
    >
      <CachedPicture
        source={Images.shareArrow}
        tintColor={tintColor ?? roleOr(text.tertiary, undefined)}
        style={[styles.arrow, iconStyle]}
      />
      <Text
        style={[styles.caption, { color: text.tertiary }, labelStyle, !!tintColor && { color: tintColor }]}
      >
        Share
      </Text>
    </TouchableOpacity>
  );
}

const touchArea = { top: 20, bottom: 20, left: 15, right: 10 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 18, height: 15 },
  caption: { marginLeft: 7, fontSize: Fonts.size.smallest },
});
