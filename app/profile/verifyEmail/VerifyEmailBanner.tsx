import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

export const verifyEmailBannerHeight = 60;

export interface VerifyEmailBannerProps {
  email: string;
  onVerifyEmail(): void;
  onDismiss(): void;
  isResendEmailLoading: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Reminds the user that their email address is unverified. */
export function VerifyEmailBanner({
  email,
  onVerifyEmail,
  onDismiss,
  isResendEmailLoading,
  style,
}: VerifyEmailBannerProps) {
  const styles = useThemedStyles(createStyles);
  const { text } = useTheme().themeColors;
  return (
    <View style={[styles.banner, style]}>
      <TouchableOpacity
        {...getAccessibilityAttributes('Dismiss', 'button')}
        disabled={isResendEmailLoading}
        onPress={onDismiss}
        style={styles.dismiss}
      >
        <SvgIcon name="CrossThin" fill={text.secondary} />
      </TouchableOpacity>
      <View style={styles.texts}>
        <Text style={styles.text}>Please verify your email</Text>
        <Text numberOfLines={1} style={[styles.text, styles.email]}>
          {email}
        </Text>
      </View>
      <FlatButton
        label="Verify email"
        onPress={onVerifyEmail}
        isLoading={isResendEmailLoading}
        containerStyle={styles.verify}
      />
    </View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: verifyEmailBannerHeight,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: text.quaternary,
      backgroundColor: background.card,
    },
    dismiss: { width: 52, height: 44, alignItems: 'center', justifyContent: 'center' },
    texts: { flex: 1, paddingVertical: 8 },
    text: { fontSize: Fonts.size.small, color: text.primary },
    email: getFontStyleForWeight(Fonts.weight.medium),
    verify: { maxWidth: '40%' },
  });
