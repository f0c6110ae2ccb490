/*
 * Draws a full-width bar that acts as a button and hands each press to its caller, holding no
 * state of its own.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

/**
 * The title should be short: nothing here limits the number of lines, only how far the phone's
 * font setting may enlarge the text.
 */
interface Props {
  title: string;
  onPress(): void;
}

/** The secondary action across the bottom of a finder card. */
export const OnboardingBottomButton = ({ title, onPress }: Props) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.bar}>
    {/* A second line would cover the main button on small phones. */}
    <Text maxFontSizeMultiplier={1.15} style={styles.title}>
      {title}
    </Text>
  </TouchableOpacity>
);

/**
 * The height is a minimum, so a title that wraps makes the bar grow instead of being cut off. The
 * lower corners have the same radius of 5 as cardStyle, so that they fit the card's.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.GREY_LIGHT_200,
    borderBottomLeftRadius: 5,
    borderBottomRightRadius: 5,
    backgroundColor: Colors.BLUE_LIGHT_300,
  },
  title: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    fontSize: Fonts.size.normal,
    textAlign: 'center',
    color: Colors.BLUE,
  },
});
