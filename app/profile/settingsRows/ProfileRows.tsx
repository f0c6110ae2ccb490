// The first row of the settings: it opens the profile editor, or the sign-in.
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Avatar } from '@/app/design/basics/Avatar';
import { roleOr } from '@/app/design/basics/roleOr';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { offlineMessage } from '@/app/profile/names';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { avatarSize, profileHeaderStyles } from './profileHeaderStyles';

/**
 * Draws one row in two variants, for a user who is signed in and for one who isn't. Both hand
 * their texts and action to `ProfileRow`, which does the layout. Whether `onPress` is given
 * decides how the row behaves: without it the row is disabled and its edit icon is left out.
 */
interface RowProps {
  /** Behind the avatar, in an app without dark mode. */
  backgroundColor: string;
  /**
   * The row sets no layout of its own, so the horizontal arrangement has to come from here, for
   * instance from `header` in `profileHeaderStyles`.
   */
  headerStyle?: StyleProp<ViewStyle>;
  /** Shown at the end of a row that can be pressed. */
  editIcon?: ReactNode;
}

interface EditProfileRowProps extends RowProps {
  avatar: string;
  userName: string;
  editProfile(): void;
}

/**
 * `avatar` travels in `row` with the shared props.
 */
export const EditProfileRow = ({ userName, editProfile, ...row }: EditProfileRowProps) => (
  <ProfileRow {...row} title={userName} subtitle="Edit your profile" onPress={editProfile} />
);

interface MyProfileRowProps extends RowProps {
  /** True when online. */
  networkStatus: boolean;
  signIn(): void;
}

/**
 * Signing in needs the network. Offline, the subtitle says so and `onPress` is undefined, which
 * turns the press off and hides the icon.
 */
export const MyProfileRow = ({ networkStatus, signIn, ...row }: MyProfileRowProps) => (
  <ProfileRow
    {...row}
    title="My profile"
    subtitle={networkStatus ? 'Sign in to edit your profile' : offlineMessage}
    onPress={networkStatus ? signIn : undefined}
  />
);

interface ProfileRowProps extends RowProps {
  /**
   * Absent for a user who isn't signed in; `Avatar` then gets no image.
   */
  avatar?: string;
  title: string;
  subtitle: string;
  onPress?(): void;
}

function ProfileRow({
  avatar,
  title,
  subtitle,
  backgroundColor,
  headerStyle,
  editIcon,
  onPress,
}: ProfileRowProps) {
  const limitLines = useLineLimit();
  const styles = useThemedStyles(profileHeaderStyles);
  const backdrop = roleOr(useTheme().themeColors.primary.background, backgroundColor);
  return (
    <TouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress} style={headerStyle}>
      <Avatar size={avatarSize} imageUri={avatar} backgroundColor={backdrop} />
      <View style={styles.headerText}>
        <Text numberOfLines={limitLines(1)} style={styles.headerTitle}>
          {title}
        </Text>
        <Text style={styles.headerSubTitle}>{subtitle}</Text>
      </View>
      {onPress && editIcon}
    </TouchableOpacity>
  );
}
