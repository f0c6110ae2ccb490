/*
 * Draws one church as a radio option: logo, name, and a tick if it is the current one. The two
 * heights exported here are shared with the list, which animates the item's height, and with the
 * delete button, which has to match the row.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { ChurchLogo } from './ChurchLogo';

/** With the separator above it. */
export const churchItemHeight = 70;
/**
 * On a screen with two pixels to the point the hairline is 0.5, which makes the row 69.5 high.
 * Separator and row together then fill the 70 of the item exactly.
 */
export const churchRowHeight = churchItemHeight - StyleSheet.hairlineWidth;

interface Props {
  name: string;
  logoUrl: string;
  isCurrent: boolean;
  /** The color of the current church's tick. */
  color: string;
  onPress(): void;
  /** For screen readers, which can't swipe the row. */
  onDelete?(): void;
}

/**
 * Without `onDelete`, as for the current church, no accessibility action is offered at all. With
 * it, the handler needn't check which action was chosen, because "delete" is the only one
 * declared.
 */
export function ChurchListRow({ name, logoUrl, isCurrent, color, onPress, onDelete }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isCurrent}
      accessibilityActions={onDelete && [{ name: 'delete', label: 'Delete' }]}
      onAccessibilityAction={onDelete}
      onPress={onPress}
      style={styles.row}
    >
      <ChurchLogo url={logoUrl} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {isCurrent && <Icon name="ui-tick" iconType={IconType.UI} size={16} style={{ color }} />}
    </TouchableOpacity>
  );
}

/**
 * `flex: 1` lets the name take the width that is left, which pushes the tick to the right edge.
 */
const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      height: churchRowHeight,
      paddingHorizontal: 20,
      backgroundColor: background.card,
    },
    name: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      flex: 1,
      marginRight: 10,
      fontSize: 16,
      color: text.primary,
    },
  });
