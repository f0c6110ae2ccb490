// Stories of the UI icons, also over images and on a church's color.
import { ScrollView, StyleSheet, type TextStyle } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { Colors } from '@/app/design/tokens/colors';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { useInk } from '@/catalogue/support/useInk';
import { DeviceUtil } from '@/platform/device';
import { IconRow } from './Icons';

/**
 * IconRow uses the name as React key as well as title, so a name may stand here only once.
 */
const names = [
  'ui-add',
  'ui-arrow-up',
  'ui-arrow-down',
  'ui-arrow-left',
  'ui-arrow-right',
  'ui-delete',
  'ui-back',
  'ui-clear-input',
  'ui-close',
  'ui-search',
  'ui-tick',
  'ui-profile',
  'ui-profile-filled',
  'ui-pencil',
  'ui-audio-player',
  'ui-settings',
  'ui-info',
  'ui-help',
  'ui-notes',
  'ui-notes-filled',
  'ui-security',
  'ui-security-filled',
  'ui-bookmark',
  'ui-bookmark-filled',
  'ui-events',
  'ui-events-filled',
  'ui-notifications',
  'ui-notifications-filled',
  'ui-smartphone',
  'ui-exclamation-small',
  'ui-exclamation-big',
];

/**
 * These three are in the long list too and so appear twice: once in the ink color, once in white
 * over a shade.
 */
const overPictures = ['ui-back', 'ui-audio-player', 'ui-settings'];
/**
 * These two are missing from the long list, so the church-colored row is the only place in this
 * gallery that draws them.
 */
const illustrations = ['ui-illustration-star', 'ui-illustration-heart'];

export function FontIconGallery() {
  // The hook runs here, once per render, and its color is shared by the icons of the first row;
  // the other two rows bring their own white.
  const style = { color: useInk() };
  return (
    <ScrollView>
      <IconRow names={names}>{name => <Icon name={name} iconType={IconType.UI} style={style} />}</IconRow>
      <StoryRow style={styles.shade}>
        {overPictures.map(name => (
          <Icon key={name} name={name} iconType={IconType.UI} style={shadowed} />
        ))}
      </StoryRow>
      <StoryRow style={styles.church}>
        {illustrations.map(name => (
          <Icon key={name} name={name} iconType={IconType.UI} size={78} style={styles.white} />
        ))}
      </StoryRow>
    </ScrollView>
  );
}

/**
 * The shadow keeps a white icon readable on a pale background. Its blur radius is 10 on Android
 * and 5 on other systems, with the same offset of one point downwards.
 */
const shadowed: TextStyle = {
  color: Colors.WHITE,
  textShadowColor: Colors.BLACK_ALPHA_60,
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: DeviceUtil.os === 'android' ? 10 : 5,
};

const styles = StyleSheet.create({
  shade: { gap: 20, padding: 20, backgroundColor: Colors.BLACK_ALPHA_30 },
  church: { gap: 20, padding: 20, backgroundColor: CustomColors.TENANT_GREEN },
  white: { color: Colors.WHITE },
});
