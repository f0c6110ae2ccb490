// The inbox's empty state, in both designs.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lazyIllustration } from '@/app/artwork/lazyIllustration';
import { featureFlags } from '@/app/core/config/flags';
import { LinkText } from '@/app/design/article/LinkText';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import { ProfileTabPlaceholder } from '@/app/design/placeholders/ProfileTabPlaceholder';
import { useTheme } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import * as Images from '@/app/images/images';
import { Text } from '@/platform/ui/text';

const Illustration = lazyIllustration(
  () => import('@/app/artwork/illustrations/ProfileNotificationIllustration'),
);

const title = 'Notifications';
const sentence = "You currently don't have any notifications";

const renderBell = () =>
  featureFlags.DARK_MODE() ? (
    <CircleMask icon="NotificationBell" iconType={IconType.SVG} size={56} />
  ) : (
    <CircleMask image={Images.notifications} size={56} />
  );

export const NoMessages = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <ProfileTabPlaceholder
    title={title}
    subtitle={`${sentence}.`}
    renderGraphic={renderBell}
    containerStyle={style}
  />
);

interface Props {
  hasBookmarks: boolean;
  onOpenMyList?(): void;
}

export function IllustratedNoMessages({ hasBookmarks, onOpenMyList }: Props) {
  const { primary, text } = useTheme().themeColors;
  return (
    <View>
      <ProfileTabPlaceholder
        title={title}
        subtitle={hasBookmarks ? `${sentence}.` : sentence}
        renderGraphic={() => <Illustration size={120} appPrimaryColor={primary.default} />}
      />
      {hasBookmarks && (
        <View style={styles.hint}>
          <Text style={[styles.hintText, { color: text.secondary }]}>Revisit your bookmarked items in</Text>
          <LinkText
            text="My List"
            color={primary.default}
            onPress={() => onOpenMyList?.()}
            textStyle={styles.link}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 4,
    paddingHorizontal: 30,
    paddingTop: 4,
    paddingBottom: 14,
  },
  hintText: {
    ...getFontStyleForWeight(Fonts.weight.regular),
    fontSize: Fonts.size.small,
    textAlign: 'center',
  },
  link: { ...getFontStyleForWeight(Fonts.weight.bold), fontSize: Fonts.size.small },
});
