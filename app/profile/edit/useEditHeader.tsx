// The header of the editor's three screens, and their guard against losing unsaved changes.
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/app/core/store/hooks';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { roleOr } from '@/app/design/basics/roleOr';
import { BackButton, type BackButtonType } from '@/app/design/buttons/BackButton';
import type { Theme } from '@/app/design/theme/theme';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { useFocusedBackHandler } from '@/app/navigation/useFocusedBackHandler';
import { getUpdateProfileLoading } from '@/app/profile/profile';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { DeviceUtil } from '@/platform/device';
import { keyboard } from '@/platform/keyboard';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Options {
  navigation: ScreenNavigation;
  title: string;
  backType: BackButtonType;
  isDirty: boolean;
  /** Marks the title and disables "Save". */
  isOffline?: boolean;
  /** Like a save, disables both buttons and the back key. */
  isUploading?: boolean;
  onSave(): void;
  /** Called instead of leaving while there are unsaved changes. */
  onDirtyExit(): void;
}

export const getEditHeaderButtonColors = ({ themeColors: { text } }: Theme, primaryColor: string) => ({
  leftButtonNormalColor: text.primary,
  leftButtonDisabledColor: roleOr(text.disabled, Colors.GREY_DARK_100),
  rightButtonNormalColor: primaryColor,
  rightButtonDisabledColor: roleOr(text.disabled, Colors.GREY_DARK_100),
});

export function useEditHeader(options: Options): void {
  const { navigation, title, backType, isDirty, isOffline = false, onSave, onDirtyExit } = options;
  const colors = getEditHeaderButtonColors(useTheme(), useAppSelector(getAppPrimaryColor));
  // Whoever left during a save could "discard" what is then saved all the same.
  const isLocked = useAppSelector(getUpdateProfileLoading) || !!options.isUploading;
  const canSave = isDirty && !isOffline && !isLocked;
  const backColor = isLocked ? colors.leftButtonDisabledColor : colors.leftButtonNormalColor;
  const saveColor = canSave ? colors.rightButtonNormalColor : colors.rightButtonDisabledColor;

  // Stable, so that a keystroke doesn't re-render the navigator.
  const save = useStableCallback(onSave);
  const leave = useStableCallback(() => {
    if (isLocked) return;
    keyboard.dismiss();
    if (isDirty) onDirtyExit();
    else navigation.goBack();
  });

  useFocusedBackHandler(() => {
    leave();
    return true;
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      title: isOffline ? `${title} (Offline)` : title,
      headerLeftContainerStyle: styles.left,
      headerTitleContainerStyle: styles.title,
      headerRightContainerStyle: styles.right,
      gestureEnabled: DeviceUtil.os === 'ios' && !isDirty && !isLocked,
      headerLeft: () => <BackButton type={backType} tintColor={backColor} onPress={leave} />,
      headerRight: () => (
        <TouchableOpacity
          {...getAccessibilityAttributes('Save', 'button')}
          disabled={!canSave}
          onPress={() => save()}
          style={styles.save}
        >
          <Text maxFontSizeMultiplier={1.3} style={[styles.caption, { color: saveColor }]}>
            Save
          </Text>
        </TouchableOpacity>
      ),
    });
  }, [navigation, title, isOffline, isDirty, isLocked, backType, backColor, leave, canSave, save, saveColor]);
}

const styles = StyleSheet.create({
  // On iPhones, a long title would otherwise take the width of the buttons beside it.
  left: { minWidth: 45 },
  title: { flexShrink: 1 },
  right: { minWidth: 70 },
  save: { minHeight: Metrics.buttonSize, justifyContent: 'center', paddingLeft: 5, paddingRight: 15 },
  caption: { fontSize: Fonts.size.normal, fontWeight: Fonts.weight.semibold },
});
