// The top of the profile screen: cover, avatar, name or greeting, and the link to edit or sign in.
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { LinkText } from '@/app/design/article/LinkText';
import { Avatar } from '@/app/design/basics/Avatar';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconLabel } from '@/app/design/basics/IconLabel';
import { roleOr } from '@/app/design/basics/roleOr';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import * as Images from '@/app/images/images';
import { offlineEditingMessage, offlineMessage } from '@/app/profile/names';
import { CachedPicture } from '@/platform/ui/picture';
import { usePictureFailure } from '@/platform/ui/picture/usePictureFailure';
import { Text } from '@/platform/ui/text';
import { TouchableHighlight, TouchableOpacity } from '@/platform/ui/touch';

export interface ProfileHeaderProps {
  signedIn: boolean;
  /** True when online. */
  networkStatus: boolean;
  userName: string;
  greeting: string;
  avatar: string;
  wallpaper: string;
  appPrimaryColor: string;
  /** Opens the editor or the sign-in. Without it the pictures are disabled. */
  onPress?(): void;
  onSignIn(): void;
}

const isRefreshed = featureFlags.DARK_MODE() && featureFlags.APP_UI_REFRESH();
const avatarSize = isRefreshed ? 88 : 90;
const pencilSize = isRefreshed ? 14 : 12;
export const coverHeight = featureFlags.APP_UI_REFRESH() ? 120 : 155;

export function ProfileHeader(props: ProfileHeaderProps) {
  const { signedIn, userName, greeting, avatar, wallpaper, appPrimaryColor, onPress } = props;
  const styles = useThemedStyles(createStyles);
  const backdrop = roleOr(useTheme().themeColors.primary.background, appPrimaryColor);
  const limitLines = useLineLimit();
  const press = { onPress, disabled: !onPress };
  return (
    <View style={styles.header}>
      <TouchableHighlight
        {...getAccessibilityAttributes('Cover photo', 'button')}
        {...press}
        activeOpacity={0.8}
        underlayColor={Colors.GREY_DARK_300}
      >
        <View>
          <CoverPicture imageUri={wallpaper} style={styles.cover} />
        </View>
      </TouchableHighlight>
      <TouchableOpacity
        {...getAccessibilityAttributes('Your picture', 'button')}
        {...press}
        activeOpacity={0.8}
        style={styles.avatar}
      >
        <Avatar
          size={avatarSize}
          imageUri={avatar}
          backgroundColor={backdrop}
          border={featureFlags.NEW_PROFILE_AVATAR()}
          shadow
        />
        {signedIn && (
          <CircleMask
            icon="ui-pencil"
            size={pencilSize}
            circleSize={2 * pencilSize}
            color={backdrop}
            iconColor={Colors.WHITE}
            containerStyle={styles.pencil}
          />
        )}
      </TouchableOpacity>
      <Text role="heading" maxFontSizeMultiplier={1.5} numberOfLines={limitLines(1)} style={styles.heading}>
        {signedIn ? userName : greeting}
      </Text>
      <View style={styles.linkLine}>
        <HeaderLink {...props} />
      </View>
    </View>
  );
}

/** The user's cover photo, or the default one when they have none or it can't be loaded. */
function CoverPicture({ imageUri, style }: { imageUri?: string; style: StyleProp<ImageStyle> }) {
  const [hasFailed, onError] = usePictureFailure(imageUri);
  if (!imageUri || hasFailed) return <CachedPicture source={Images.wallpaper} style={style} />;
  return <CachedPicture source={{ uri: imageUri }} onError={onError} style={style} />;
}

function HeaderLink({ signedIn, networkStatus, appPrimaryColor, onPress, onSignIn }: ProfileHeaderProps) {
  const styles = useThemedStyles(createStyles);
  if (!networkStatus)
    return <Text style={styles.hint}>{signedIn ? offlineEditingMessage : offlineMessage}</Text>;
  if (isRefreshed) {
    const text = signedIn ? 'Edit Profile' : 'Sign in or Register';
    return <LinkText text={text} color={appPrimaryColor} onPress={onPress} textStyle={styles.link} />;
  }
  if (signedIn) return <IconLabel icon="ui-pencil" iconSize={16} label="Edit Profile" onPress={onPress} />;
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onSignIn} style={styles.signIn}>
      <CachedPicture source={Images.signInIcon} tintColor={styles.hint.color} style={styles.signInIcon} />
      <Text style={styles.hint}>Sign in to edit your profile</Text>
    </TouchableOpacity>
  );
}

function createStyles({ themeColors: { background, text } }: Theme) {
  const card = background.card;
  return StyleSheet.create({
    header: { minHeight: isRefreshed ? 255 : 310, paddingBottom: 8, backgroundColor: card },
    cover: { width: '100%', height: coverHeight },
    avatar: { alignSelf: 'center', marginTop: -avatarSize / 2 },
    pencil: { position: 'absolute', right: 0, bottom: 0, borderWidth: 1, borderColor: card },
    heading: {
      marginTop: isRefreshed ? 10 : 18,
      paddingHorizontal: 20,
      fontSize: Fonts.size.larger,
      fontWeight: isRefreshed ? Fonts.weight.semibold : Fonts.weight.regular,
      textAlign: 'center',
      color: text.primary,
    },
    linkLine: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: Metrics.buttonSize,
      paddingHorizontal: 20,
    },
    link: { fontSize: Fonts.size.normal, textAlign: 'center' },
    hint: {
      flexShrink: 1,
      fontSize: Fonts.size.small,
      textAlign: 'center',
      color: text.secondary,
    },
    signIn: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      maxWidth: '100%',
      minHeight: Metrics.buttonSize,
    },
    signInIcon: { width: 24, height: 24 },
  });
}
