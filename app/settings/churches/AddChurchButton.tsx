/*
 * Draws an icon button that takes its press handler from `useAddChurch` and its colour from the
 * theme or the church's title bar.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/app/core/store/hooks';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { roleOr } from '@/app/design/basics/roleOr';
import { getAppTitleBarFontColor } from '@/app/design/church/settingsSlice';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { useTheme } from '@/app/design/theme/useTheme';
import { useAddChurch } from '@/app/lifecycle/finder/useAddChurch';
import { TouchableOpacity } from '@/platform/ui/touch';

/** The "+" in the church list's header: opens the church finder. */
export function AddChurchButton() {
  const { text } = useTheme().themeColors;
  // The selector is an argument, so it runs even when the theme has a colour for the navigation
  // bar. The order of hooks therefore stays the same between renders.
  const color = roleOr(text.navigationBar, useAppSelector(getAppTitleBarFontColor));
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Add a church', 'button')}
      onPress={useAddChurch()}
      style={styles.button}
    >
      <Icon name="ui-add" iconType={IconType.UI} size={16} style={{ color }} />
    </TouchableOpacity>
  );
}

/**
 * The padding widens the area that can be pressed: 15 on either side of an icon of 16 makes about
 * 46.
 */
const styles = StyleSheet.create({ button: { padding: 15 } });
