// Header button that opens the profile, or the settings in a church without profiles.

import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { Avatar } from '@/app/design/basics/Avatar';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { CountBadge } from '@/app/design/basics/CountBadge';
import { getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { areColorsSimilar } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { getBadgeCount } from '@/app/messages/inbox/messages';
import { SettingsButton } from '@/app/navigation/headers/SettingsButton';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { navigateToScreen } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { getProfile, setHasSeenCueInCurrentSession } from '@/app/profile/profile';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  avatar: string;
  badgeCount: number;
  profileEnabled: boolean;
  tintColor: string;
  /** The bar's. */
  backgroundColor: string;
  onSettingsPress(): void;
  onProfilePress(): void;
}

export function HeaderProfileButton({
  avatar,
  badgeCount,
  profileEnabled,
  tintColor,
  backgroundColor,
  onSettingsPress,
  onProfilePress,
}: Props) {
  if (!profileEnabled) return <SettingsButton tintColor={tintColor} onPress={onSettingsPress} />;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Profile', 'button')}
      hitSlop={touchSlop(avatarSize + 2 * inset)}
      onPress={onProfilePress}
      style={styles.profile}
      testID="profileBtn"
    >
      {avatar ? (
        <Avatar
          size={avatarSize}
          imageUri={avatar}
          backgroundColor={backgroundColor}
          badgeCount={badgeCount}
        />
      ) : (
        <Silhouette tintColor={tintColor} backgroundColor={backgroundColor} badgeCount={badgeCount} />
      )}
    </TouchableOpacity>
  );
}

const badgeSize = 15.84;

function Silhouette({
  tintColor,
  backgroundColor,
  badgeCount,
}: Pick<Props, 'tintColor' | 'backgroundColor' | 'badgeCount'>) {
  const isOnRed = areColorsSimilar(backgroundColor, Colors.RED);
  return (
    <View>
      <SvgIcon name="DefaultProfileAvatar" fill={tintColor} width={avatarSize} height={avatarSize} />
      {badgeCount > 0 && (
        <CountBadge
          count={badgeCount}
          size={badgeSize}
          color={isOnRed ? Colors.GREY_DARK_300 : Colors.WHITE}
          backgroundColor={isOnRed ? Colors.WHITE : Colors.RED}
          containerStyle={styles.badge}
        />
      )}
    </View>
  );
}

interface ContainerProps extends Pick<Props, 'tintColor' | 'backgroundColor'> {
  navigation: Pick<ScreenNavigation, 'push'>;
}

export function HeaderProfileButtonContainer({ navigation, ...colors }: ContainerProps) {
  const dispatch = useAppDispatch();
  const show = useThrottled((name: 'SettingsScreen' | 'ProfileScreen') => navigateToScreen(navigation, name));
  return (
    <HeaderProfileButton
      {...colors}
      avatar={useAppSelector(getProfile).images.avatar.url ?? ''}
      badgeCount={useAppSelector(getBadgeCount)}
      profileEnabled={useAppSelector(getIsProfileEnabled)}
      onSettingsPress={() => show('SettingsScreen')}
      onProfilePress={() => {
        dispatch(setHasSeenCueInCurrentSession());
        show('ProfileScreen');
      }}
    />
  );
}

const avatarSize = 30;
const inset = 7;

const styles = StyleSheet.create({
  profile: { padding: inset, paddingRight: 12 },
  badge: { position: 'absolute', top: -2, right: -5 },
});
