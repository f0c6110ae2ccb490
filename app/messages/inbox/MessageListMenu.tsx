// The controls above the profile's message list, in both designs.
import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { alert } from '@/platform/alert';
import { TouchableOpacity } from '@/platform/ui/touch';

interface IconMenuProps {
  /**
   * Applies to both buttons together.
   */
  isDisabled: boolean;
  onOpenCategories(): void;
  onOpenActions(): void;
}

export const IconMenu = ({ isDisabled, onOpenCategories, onOpenActions }: IconMenuProps) => (
  <View style={styles.icons}>
    <IconButton
      icon="Category"
      label="Notification categories"
      isDisabled={isDisabled}
      onPress={onOpenCategories}
    />
    <IconButton icon="Kebab" label="Notification options" isDisabled={isDisabled} onPress={onOpenActions} />
  </View>
);

interface IconButtonProps {
  /**
   * The name under which SvgIcon finds the drawing.
   */
  icon: string;
  /**
   * Only for assistive technology, since the button shows nothing but its icon.
   */
  label: string;
  isDisabled: boolean;
  onPress(): void;
}

function IconButton({ icon, label, isDisabled, onPress }: IconButtonProps) {
  const { text } = useTheme().themeColors;
  // The fill has to change along with the disabled prop, or the button would look pressable while
  // it ignores presses.
  const fill = isDisabled ? roleOr(text.disabled, Colors.GREY_LIGHT_200) : text.secondary;
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={() => onPress()}
      style={styles.iconButton}
    >
      <SvgIcon name={icon} fill={fill} />
    </TouchableOpacity>
  );
}

/**
 * Both are optional, as they are in the list's props. Without a callback the buttons are still
 * shown, and pressing them changes nothing.
 */
interface TextMenuProps {
  onMarkAllAsRead?(): void;
  onDeleteAll?(): void;
}

export function TextMenu({ onMarkAllAsRead, onDeleteAll }: TextMenuProps) {
  // Deleting runs only from the dialog's second button. Cancel has no handler, so it just closes
  // the dialog, and cancelable is off so that the user answers with a button. Marking as read has
  // no such question and runs at once.
  const confirmDeleteAll = () =>
    alert(
      'Delete all notifications',
      'Are you sure you want to delete all notifications?',
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Delete All', style: 'destructive', onPress: () => onDeleteAll?.() },
      ],
      { cancelable: false },
    );
  return (
    <View style={styles.texts}>
      <FlatButton
        label="Mark all as read"
        onPress={() => onMarkAllAsRead?.()}
        containerStyle={styles.textButton}
      />
      <FlatButton label="Delete all" onPress={confirmDeleteAll} containerStyle={styles.textButton} />
    </View>
  );
}

/**
 * Icon buttons have a fixed square size, on which the padding of the older empty state relies. The
 * text buttons may shrink, so that long labels in large text still share one row.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', justifyContent: 'flex-end' },
  iconButton: {
    width: Metrics.buttonSize,
    height: Metrics.buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flexDirection: 'row', justifyContent: 'space-between' },
  textButton: { flexShrink: 1 },
});
