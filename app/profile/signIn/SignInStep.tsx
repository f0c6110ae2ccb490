// The layout of a sign-in step, in its form: picture, title, explanation, fields, the submit button and help links.
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useIllustrationTint } from '@/app/artwork/tint';
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { IconType } from '@/app/design/icons/iconType';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { useForm } from '@/lib/forms/hooks';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import type { PictureSource } from '@/platform/ui/picture/types';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Text } from '@/platform/ui/text';
import { signInFormStyles } from './signInFormStyles';

/** The submit button, and the space above it. */
const buttonRoom = 110;

interface Props {
  color: string;
  /** The name of an SVG icon. */
  icon: string;
  /** Replaces the icon in a build without dark mode. */
  legacyImage: PictureSource;
  title: string;
  subtitle: ReactNode;
  children: ReactNode;
  submitLabel: string;
  isSubmitting?: boolean;
  footer?: ReactNode;
}

export function SignInStep(props: Props) {
  const { color, icon, legacyImage, title, subtitle, children, submitLabel, isSubmitting, footer } = props;
  const { isValid, submitForm } = useForm();
  const styles = useThemedStyles(signInFormStyles);
  const { primary } = useTheme().themeColors;
  const tint = useIllustrationTint(color);
  const { bottom } = useSafeArea();
  const picture = featureFlags.DARK_MODE()
    ? { icon, iconType: IconType.SVG, iconColor: color, color: tint, size: 52 }
    : { image: legacyImage };
  return (
    <KeyboardAwareScroll
      contentContainerStyle={[styles.content, { paddingBottom: 20 + bottom }]}
      roomBelowInput={buttonRoom}
      style={styles.screen}
    >
      <CircleMask {...picture} containerStyle={styles.picture} />
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.paragraph}>{subtitle}</Text>
      <View style={styles.fields}>{children}</View>
      <ActionButton
        backgroundColor={primary.background}
        disabled={!isValid}
        fullWidth
        label={submitLabel}
        onPress={submitForm}
        showIndicator={isSubmitting}
      />
      {footer && <View style={styles.footer}>{footer}</View>}
    </KeyboardAwareScroll>
  );
}
