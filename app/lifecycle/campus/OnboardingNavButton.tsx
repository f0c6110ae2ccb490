// Button that advances to the next onboarding step, with dots that show the number of steps.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { ScrollFade } from './ScrollFade';

interface DotsProps {
  /** The names of all steps. */
  screens?: readonly string[];
  screenIndex?: number;
  appPrimaryColor: string;
}

interface Props extends DotsProps {
  onPressNext?(): void;
  /** Only changes the look: the press handler checks whether anything is chosen. */
  disabled?: boolean;
  submitButtonText?: string;
  hideScrollGradient?: boolean;
  hideButton?: boolean;
}

const isThemed = featureFlags.DARK_MODE();
const isRefreshed = featureFlags.APP_UI_REFRESH();

export function OnboardingNavButton({
  onPressNext,
  disabled = false,
  submitButtonText = '',
  hideScrollGradient = false,
  hideButton = false,
  ...dots
}: Props) {
  const styles = useThemedStyles(onboardingNavButtonStyles);
  const { background, primary, text } = useTheme().themeColors;
  const [active, inactive] =
    isThemed && !isRefreshed
      ? [primary.background, background.buttonDisabled]
      : [dots.appPrimaryColor, Colors.GREY_LIGHT_100];
  return (
    <View>
      {(dots.screens?.length ?? 0) > 1 && (
        <View>
          {!isRefreshed && !hideScrollGradient && <ScrollFade />}
          <Dots {...dots} />
        </View>
      )}
      {!hideButton && (
        <TouchableOpacity
          {...getAccessibilityAttributes(submitButtonText, 'button')}
          aria-disabled={disabled}
          onPress={onPressNext}
          style={[styles.button, { backgroundColor: disabled ? inactive : active }]}
          testID="onboardingNavBtn"
        >
          <Text style={[styles.caption, isThemed && disabled && { color: text.buttonDisabled }]}>
            {submitButtonText}
          </Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

function Dots({ screens = [], screenIndex = 0, appPrimaryColor }: DotsProps) {
  const styles = useThemedStyles(onboardingNavButtonStyles);
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Step ${screenIndex + 1} of ${screens.length}`}
      pointerEvents="none"
      style={styles.dots}
      testID="navCircles"
    >
      {screens.map((screen, index) => (
        <View
          key={screen}
          style={
            index === screenIndex
              ? [styles.dot, styles.activeDot, isRefreshed && { backgroundColor: appPrimaryColor }]
              : styles.dot
          }
          testID={index === screenIndex ? 'active' : 'not-active'}
        />
      ))}
    </View>
  );
}

const onboardingNavButtonStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 32 },
    dot: {
      width: 6,
      height: 6,
      borderRadius: 3,
      backgroundColor: isThemed ? text.disabled : Colors.GREY_LIGHT_100,
    },
    activeDot: {
      width: 10,
      height: 10,
      borderRadius: 5,
      backgroundColor: isThemed ? text.secondary : Colors.GREY_DARK_200,
    },
    button: {
      minHeight: isRefreshed ? 44 : 54,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: isRefreshed ? 4 : 0,
    },
    caption: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.normal,
      color: Colors.WHITE,
    },
  });
