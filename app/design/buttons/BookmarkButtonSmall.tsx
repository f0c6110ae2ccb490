import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  isBookmarked?: boolean;
  onPress?: () => void;
  disabled?: boolean;
}

/** Adds or removes a bookmark: an icon with a caption, for the rows of an item. */
export function BookmarkButtonSmall({ isBookmarked, onPress, disabled }: Props) {
  const color = useTheme().themeColors.text.tertiary;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(isBookmarked ? 'Remove bookmark' : 'Add bookmark', 'button')}
      disabled={disabled}
      hitSlop={touchArea}
      onPress={onPress}
      style={styles.row}
    >
      <SvgIcon
        name={isBookmarked ? 'BookmarkRemove' : 'BookmarkDefault'}
        fill={color}
        width={18}
        height={18}
      />
      <Text style={[styles.caption, { color }]}>{isBookmarked ? 'Remove' : 'Add'}</Text>
    </TouchableOpacity>
  );
}

const touchArea = { top: 20, bottom: 20, left: 10, right: 15 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.TRANSPARENT },
  caption: { marginLeft: 2, fontSize: Fonts.size.smallest },
});
