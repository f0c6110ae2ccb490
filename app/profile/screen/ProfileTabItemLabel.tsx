// The icon, title and badge of one tab of the profile.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { CountBadge } from '@/app/design/basics/CountBadge';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import type { ProfileTabRoute } from '@/app/profile/names';
import { Text } from '@/platform/ui/text';

interface Props extends Omit<ProfileTabRoute, 'key'> {
  appPrimaryColor: string;
  /** Whether this tab is selected. */
  current: boolean;
  badgeCount: number;
}

const isRefreshed = featureFlags.DARK_MODE() && featureFlags.APP_UI_REFRESH();
const iconSize = 28;
const badge = isRefreshed
  ? { size: 20, fontSize: Fonts.size.smallest }
  : { size: 15, fontSize: Fonts.size.tiny, borderWidth: 1 };

export function ProfileTabItemLabel({
  title,
  icon,
  showNotificationBadge,
  appPrimaryColor,
  current,
  badgeCount,
}: Props) {
  const { text } = useTheme().themeColors;
  const color = current ? appPrimaryColor : text.tertiary;
  return (
    <View style={styles.label}>
      <View>
        <SvgIcon name={icon} fill={color} width={iconSize} height={iconSize} />
        {showNotificationBadge && badgeCount > 0 && (
          <CountBadge {...badge} count={badgeCount} containerStyle={styles.badge} />
        )}
      </View>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.title, { color }]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { alignItems: 'center', gap: isRefreshed ? 8 : 2, maxWidth: '100%', paddingVertical: 4 },
  title: {
    maxWidth: '100%',
    fontSize: isRefreshed ? Fonts.size.smallest : Fonts.size.tiny,
    fontWeight: Fonts.weight.semibold,
  },
  // Wide enough for "9+", which would otherwise wrap at the icon's edge.
  badge: { position: 'absolute', top: -4, left: 10, width: 32 },
});
