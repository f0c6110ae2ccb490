/*
 * Draws the sheet that announces dark mode, with a picture, a title, a hint where to find the
 * system setting, and two buttons. It holds no state: the parent decides on `visible` and acts on
 * the callbacks. The close button, the dismiss button and the overlay's close request all end in
 * `onClose`, whereas "GO TO SETTINGS" calls only `onGoToSettings` and leaves the sheet open.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import * as Images from '@/app/images/images';
import { DeviceUtil } from '@/platform/device';
import { CachedPicture } from '@/platform/ui/picture';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  visible?: boolean;
  onGoToSettings(): void;
  onClose(): void;
  /**
   * Colors the main button only while the dark mode flag is off. Otherwise no color is passed, and
   * `ActionButton` falls back on its own.
   */
  appPrimaryColor: string;
}

/**
 * Used for both the overlay's label and the visible heading, so that screen readers and the screen
 * say the same.
 */
const title = 'New: Dark Mode';

/**
 * The overlay aligns its content to the bottom, and `flexGrow: 0` keeps the scroll view as tall as
 * its content, so it sits there as a sheet and scrolls only if it doesn't fit. The padding below
 * the buttons is the safe area, plus 20 on Android: an inset of 34 gives 34 on iOS, and an inset
 * of 0 gives 20 on Android.
 */
export function DarkModeWhatsNew({ visible = true, onGoToSettings, onClose, appPrimaryColor }: Props) {
  const styles = darkModeWhatsNewStyles;
  const { bottom } = useSafeArea();
  return (
    <PopupOverlay visible={visible} label={title} overlayStyle={styles.overlay} onRequestClose={onClose}>
      <ScrollView
        bounces={false}
        style={styles.sheet}
        contentContainerStyle={{ paddingBottom: bottom + (DeviceUtil.os === 'android' ? 20 : 0) }}
      >
        <DarkModeWhatsNewImage />
        <TouchableOpacity
          {...getAccessibilityAttributes('Close', 'button')}
          hitSlop={touchSlop(closeSize)}
          onPress={onClose}
          style={styles.close}
        >
          <SvgIcon name="ModalClose" width={10} height={10} fill={Colors.GREY_LIGHT_100} />
        </TouchableOpacity>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>
          {'To switch between light and dark mode,\ngo to '}
          <Text style={styles.place}>{DeviceUtil.os === 'ios' ? 'Display & Brightness' : 'Display'}</Text>
          {' in your system Settings.'}
        </Text>
        <View style={styles.buttons}>
          <ActionButton
            fullWidth
            label="GO TO SETTINGS"
            onPress={onGoToSettings}
            backgroundColor={featureFlags.DARK_MODE() ? undefined : appPrimaryColor}
          />
          <TouchableOpacity
            accessibilityRole="button"
            onPress={onClose}
            style={styles.dismiss}
            testID="darkModeWhatsNewDismiss"
          >
            <Text style={styles.dismissText}>Dismiss</Text>
          </TouchableOpacity>
        </View>
      </ScrollView>
    </PopupOverlay>
  );
}

/**
 * Comes before the close button in the sheet, so the button, which is positioned absolutely, is
 * drawn on top of the picture. At an aspect ratio of 1.33, a sheet 400 wide gets a picture about
 * 300 high.
 */
const DarkModeWhatsNewImage = () => (
  <CachedPicture source={Images.darkMode} style={darkModeWhatsNewStyles.image} />
);

/**
 * Width and height of the round close button; half of it, 15, is the corner radius. `touchSlop`
 * gets the same number to work out the margin in which a touch still counts. It must stay above
 * the styles, which read it as soon as the module loads, whereas the components read it only when
 * they render.
 */
const closeSize = 30;

/** Dark in both themes. */
export const darkModeWhatsNewStyles = StyleSheet.create({
  overlay: { alignItems: 'stretch', justifyContent: 'flex-end', paddingVertical: 0 },
  sheet: {
    flexGrow: 0,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.BLUE_GREY_DARK_325,
  },
  image: { width: '100%', aspectRatio: 1.33 },
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    alignItems: 'center',
    justifyContent: 'center',
    width: closeSize,
    height: closeSize,
    borderRadius: closeSize / 2,
    backgroundColor: Colors.WHITE_ALPHA_10,
  },
  title: {
    marginTop: 32,
    fontSize: Fonts.size.larger,
    fontWeight: Fonts.weight.semibold,
    textAlign: 'center',
    color: Colors.GREY_LIGHT_300,
  },
  description: {
    alignSelf: 'center',
    maxWidth: 310,
    marginTop: 12,
    fontSize: Fonts.size.normal,
    lineHeight: 24,
    textAlign: 'center',
    color: Colors.GREY_LIGHT_300,
  },
  place: { fontWeight: Fonts.weight.semibold },
  buttons: { paddingHorizontal: 20 },
  dismiss: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginVertical: 8 },
  dismissText: {
    fontSize: Fonts.size.normal,
    fontWeight: Fonts.weight.semibold,
    color: Colors.GREY_LIGHT_100,
  },
});
