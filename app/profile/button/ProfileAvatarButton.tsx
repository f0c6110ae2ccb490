// The header's profile button for a user without a picture, with the count of new messages.
import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { CountBadge } from '@/app/design/basics/CountBadge';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { areColorsSimilar } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  tintColor: string;
  /** The navigation bar's. */
  backgroundColor: string;
  badgeCount?: number;
  onPress(): void;
}

export const profileButtonAvatarSize = 30;

export function ProfileAvatarButton({ tintColor, backgroundColor, badgeCount = 0, onPress }: Props) {
  const isOnRed = areColorsSimilar(backgroundColor, Colors.RED);
  const size = profileButtonAvatarSize;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Profile', 'button')}
      onPress={useThrottled(onPress)}
      style={profileAvatarButtonStyles.button}
      testID="profileBtn"
    >
      <SvgIcon name="DefaultProfileAvatar" fill={tintColor} width={size} height={size} />
      {badgeCount > 0 && (
        <CountBadge
          count={badgeCount}
          size={15.84}
          fontSize={Fonts.size.smallest}
          color={isOnRed ? Colors.GREY_DARK_300 : Colors.WHITE}
          backgroundColor={isOnRed ? Colors.WHITE : Colors.RED}
          containerStyle={
            badgeCount > 9 ? profileAvatarButtonStyles.wideBadge : profileAvatarButtonStyles.badge
          }
        />
      )}
    </TouchableOpacity>
  );
}

export const profileAvatarButtonStyles = StyleSheet.create({
  button: { padding: 7, paddingRight: 12 },
  badge: { position: 'absolute', top: 4.8, right: 2.4 },
  wideBadge: { position: 'absolute', top: 2.4, right: 1.2 },
});
