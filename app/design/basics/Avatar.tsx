// A person's round picture, or a silhouette in the church's color.
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { areColorsSimilar } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { DeviceUtil } from '@/platform/device';
import { CachedPicture } from '@/platform/ui/picture';
import { usePictureFailure } from '@/platform/ui/picture/usePictureFailure';
import { CountBadge } from './CountBadge';

interface Props {
  size: number;
  imageUri?: string;
  /** The church's color, behind the silhouette. */
  backgroundColor?: string;
  tintColor?: string;
  border?: boolean;
  shadow?: boolean;
  badgeCount?: number;
}

function PresentAvatar({
  size,
  imageUri,
  backgroundColor,
  tintColor = backgroundColor ?? Colors.WHITE,
  border = true,
  shadow = false,
  badgeCount = 0,
}: Props) {
  const circle = circleOf(size);
  return (
    <View style={circle}>
      <View style={[circle, styles.white, shadow && styles.shadow]}>
        <View style={[styles.tint, circle, { backgroundColor: tintColor }]} />
        <View style={[styles.picture, circle]}>
          <Portrait imageUri={imageUri} size={size}>
            <SvgIcon name="DefaultProfileAvatar" fill={backgroundColor} width={size} height={size} />
          </Portrait>
        </View>
        {border && <View style={[styles.ring, circle]} />}
      </View>
      {badgeCount > 0 && (
        <AvatarBadge
          count={badgeCount}
          size={size}
          backgroundColor={backgroundColor}
          top={0.15}
          right={0.25}
        />
      )}
    </View>
  );
}

function LegacyAvatar({
  size,
  imageUri,
  backgroundColor,
  border = false,
  shadow = false,
  badgeCount = 0,
}: Props) {
  const circle = circleOf(size);
  const avatar = (
    <View style={[circle, { backgroundColor }, shadow && styles.shadow]}>
      {border && <View style={[styles.ring, circle]} />}
      <View style={[styles.picture, circle]}>
        <Portrait imageUri={imageUri} size={size}>
          <Icon
            name="ui-profile-filled"
            iconType={IconType.UI}
            size={0.9 * size}
            style={[styles.legacySilhouette, { bottom: -0.1 * size }]}
          />
        </Portrait>
      </View>
    </View>
  );
  if (badgeCount <= 0) return avatar;
  const place = badgeCount > 9 ? { top: 0.2, right: 0.55 } : { top: 0.15, right: 0.25 };
  return (
    <View style={styles.filling}>
      {avatar}
      <AvatarBadge count={badgeCount} size={size} backgroundColor={backgroundColor} {...place} />
    </View>
  );
}

export const Avatar = featureFlags.NEW_PROFILE_AVATAR() ? PresentAvatar : LegacyAvatar;

/** The picture, or its placeholder while there is none or when it can't be loaded. */
function Portrait({ imageUri, size, children }: Pick<Props, 'imageUri' | 'size'> & { children: ReactNode }) {
  const [hasFailed, onError] = usePictureFailure(imageUri);
  if (!imageUri || hasFailed) return children;
  return <CachedPicture source={{ uri: imageUri }} onError={onError} style={{ width: size, height: size }} />;
}

interface BadgeProps extends Pick<Props, 'size' | 'backgroundColor'> {
  count: number;
  /** How far it extends over the edges, as a share of the avatar's size. */
  top: number;
  right: number;
}

function AvatarBadge({ count, size, backgroundColor, top, right }: BadgeProps) {
  const isOnRed = !!backgroundColor && areColorsSimilar(backgroundColor, Colors.RED);
  return (
    <CountBadge
      count={count}
      size={size / 2}
      color={isOnRed ? Colors.GREY_DARK_300 : Colors.WHITE}
      backgroundColor={isOnRed ? Colors.WHITE : Colors.RED}
      containerStyle={[styles.badge, { top: -top * size, right: -right * size }]}
    />
  );
}

const circleOf = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size / 2 });

const layer: ViewStyle = { position: 'absolute', top: 0, left: 0 };

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.WHITE },
  shadow:
    DeviceUtil.os === 'ios'
      ? {
          shadowColor: Colors.BLACK_ALPHA_30,
          shadowOffset: { width: 0, height: 1 },
          shadowOpacity: 1,
          shadowRadius: 3,
        }
      : {},
  tint: { ...layer, zIndex: 1, opacity: 0.3 },
  picture: { ...layer, zIndex: 2, overflow: 'hidden', alignItems: 'center' },
  ring: { ...layer, zIndex: 3, borderWidth: 2, borderColor: Colors.WHITE },
  badge: { position: 'absolute', zIndex: 4 },
  filling: { flex: 1 },
  legacySilhouette: { position: 'absolute', color: Colors.WHITE, opacity: 0.8 },
});
