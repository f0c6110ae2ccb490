// Call-to-action screen that explains the benefits of a profile and leads to sign-in.
import { ScrollView, StyleSheet, View } from 'react-native';
import PersonalProfileIllustration from '@/app/artwork/illustrations/PersonalProfileIllustration';
import ProfileFeaturesIllustration from '@/app/artwork/illustrations/ProfileFeaturesIllustration';
import ProfileFeaturesNoGivingIllustration from '@/app/artwork/illustrations/ProfileFeaturesNoGivingIllustration';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface ContentProps {
  appPrimaryColor: string;
  isMyGivingEnabled: boolean;
  isMyListEnabled: boolean;
  isGivingStatementsSupported?: boolean;
}

interface Props extends ContentProps {
  onConfirm(): void;
  onSkip(): void;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

export function CreateProfileCtaScreen({ onConfirm, onSkip, ...content }: Props) {
  return (
    <ScrollView
      contentContainerStyle={isRefreshed ? undefined : layout.centred}
      testID="createProfileCtaScreen_scrollview"
    >
      {isRefreshed ? (
        <CreateProfileCtaContent {...content} />
      ) : (
        <CreateProfileCtaScrollScreenLegacy {...content} onConfirm={onConfirm} onSkip={onSkip} />
      )}
    </ScrollView>
  );
}

export function CreateProfileCtaScrollScreenLegacy({ onConfirm, onSkip, ...content }: Props) {
  const styles = useThemedStyles(createProfileCtaStyles);
  const { appPrimaryColor, isMyGivingEnabled } = content;
  const Picture = isMyGivingEnabled ? ProfileFeaturesIllustration : ProfileFeaturesNoGivingIllustration;
  return (
    <View style={styles.page}>
      <View style={styles.picture}>
        <Picture appPrimaryColor={appPrimaryColor} />
      </View>
      <Text role="heading" aria-level={1} style={styles.heading}>
        Create Your Profile to Unlock Amazing Features!
      </Text>
      <Features {...content} />
      <View style={styles.button}>
        <ActionButton
          fullWidth
          label="CREATE PROFILE / SIGN IN"
          backgroundColor={featureFlags.DARK_MODE() ? undefined : appPrimaryColor}
          onPress={onConfirm}
          testID="createProfileCta_onConfirm"
        />
      </View>
      <SkipForNow onPress={onSkip} />
    </View>
  );
}

/** Its buttons are below the screen, where those of the other steps are. */
function CreateProfileCtaContent(content: ContentProps) {
  const styles = useThemedStyles(createProfileCtaStyles);
  return (
    <View style={styles.page}>
      <PersonalProfileIllustration appPrimaryColor={content.appPrimaryColor} size={146} />
      <Text role="heading" aria-level={1} style={styles.heading}>
        Create Profile
      </Text>
      <Text style={styles.subheading}>and unlock amazing features:</Text>
      <Features {...content} />
    </View>
  );
}

export function SkipForNow({ onPress }: { onPress(): void }) {
  const styles = useThemedStyles(createProfileCtaStyles);
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Skip for now', 'button')}
      onPress={onPress}
      style={styles.skip}
      testID="createProfileCta_skip"
    >
      <Text style={[styles.skipText, isRefreshed && styles.underlined]}>Skip for now</Text>
    </TouchableOpacity>
  );
}

function Features({
  appPrimaryColor,
  isMyGivingEnabled,
  isMyListEnabled,
  isGivingStatementsSupported,
}: ContentProps) {
  const giving = isGivingStatementsSupported ? 'Giving History & Statements' : 'Giving History';
  const labels = [
    ...(isMyGivingEnabled ? [giving] : []),
    ...(isMyListEnabled ? ['Bookmarks', 'Audio Downloads'] : []),
    'Personalized App Settings',
  ];
  return (
    <View role="list">
      {labels.map(label => (
        <CreateProfileFeatureItem key={label} label={label} color={appPrimaryColor} />
      ))}
    </View>
  );
}

function CreateProfileFeatureItem({ label, color }: { label: string; color: string }) {
  const styles = useThemedStyles(createProfileCtaStyles);
  const size = isRefreshed ? 24 : 16;
  return (
    <View role="listitem" style={styles.feature}>
      <SvgIcon name="TickCircle" fill={color} width={size} height={size} />
      <Text style={styles.featureText}>{label}</Text>
    </View>
  );
}

const layout = StyleSheet.create({ centred: { flexGrow: 1, justifyContent: 'center' } });

const createProfileCtaStyles = ({ themeColors: { text } }: Theme) => {
  const color = text.primary;
  return StyleSheet.create({
    page: { alignItems: 'center', padding: 20 },
    picture: { width: '60%', minWidth: 200, maxWidth: 250, aspectRatio: 1 },
    heading: {
      ...getFontStyleForWeight(Fonts.weight.medium),
      maxWidth: 260,
      marginVertical: 16,
      textAlign: 'center',
      fontSize: Fonts.size.largePlus,
      color,
    },
    subheading: { marginBottom: 16, textAlign: 'center', fontSize: Fonts.size.normal, color },
    feature: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 5 },
    featureText: { flexShrink: 1, fontSize: isRefreshed ? Fonts.size.normal : Fonts.size.small, color },
    button: { width: 250, maxWidth: '100%' },
    skip: { minWidth: 160, minHeight: 44, alignItems: 'center', justifyContent: 'center', marginTop: 6 },
    skipText: { fontSize: Fonts.size.small, color: text.secondary },
    underlined: { textDecorationLine: 'underline' },
  });
};
