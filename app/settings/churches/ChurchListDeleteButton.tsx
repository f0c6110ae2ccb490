/*
 * Draws the red button that a left swipe uncovers beside a church's row. It keeps no state: a
 * press goes straight to `onPress`, which in the list starts the collapse of the item.
 */
import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { churchRowHeight } from './ChurchListRow';

interface Props {
  /** The church's name. */
  name: string;
  onPress(): void;
}

/**
 * The accessibility label includes the church's name, because the visible word "Delete" is the
 * same on each row. One line and a font scale capped at 1.3 keep that word within the fixed width
 * of 70.
 */
export const ChurchListDeleteButton = ({ name, onPress }: Props) => (
  <TouchableOpacity
    {...getAccessibilityAttributes(`Delete ${name}`, 'button')}
    onPress={onPress}
    style={styles.button}
  >
    <Icon name="ui-delete" iconType={IconType.UI} size={20} style={styles.content} />
    <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.content}>
      Delete
    </Text>
  </TouchableOpacity>
);

/**
 * The height is taken from the row, so the button ends level with it.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 70,
    height: churchRowHeight,
    backgroundColor: Colors.RED,
  },
  content: { fontSize: Fonts.size.small, color: Colors.WHITE },
});
