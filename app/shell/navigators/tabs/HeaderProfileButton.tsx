// Header button that opens the profile, or the settings in a church without profiles.

import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { Avatar } from '@/app/design/basics/Avatar';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { getBadgeCount } from '@/app/messages/inbox/messages';
import { SettingsButton } from '@/app/navigation/headers/SettingsButton';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { navigateToScreen } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import {
  ProfileAvatarButton,
  profileAvatarButtonStyles,
  profileButtonAvatarSize,
} from '@/app/profile/button/ProfileAvatarButton';
import { getAvatar, setHasSeenCueInCurrentSession } from '@/app/profile/profile';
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
  if (!avatar)
    return <ProfileAvatarButton {...{ tintColor, backgroundColor, badgeCount }} onPress={onProfilePress} />;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Profile', 'button')}
      onPress={onProfilePress}
      style={profileAvatarButtonStyles.button}
      testID="profileBtn"
    >
      <Avatar
        size={profileButtonAvatarSize}
        imageUri={avatar}
        backgroundColor={backgroundColor}
        badgeCount={badgeCount}
      />
    </TouchableOpacity>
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
      avatar={useAppSelector(getAvatar)}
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
