// An item's title and subtitle. The title isn't marked as a heading, because the navigation bar's already is.
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import type { TitleProps } from './headerProps';

interface Props extends TitleProps {
  /** For a screen without a navigation bar, whose title is otherwise the heading. */
  isHeading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

export function ItemHeaderTitle({
  title,
  subtitle,
  numberOfLines,
  isHeading,
  containerStyle,
  titleStyle,
  subtitleStyle,
}: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.container, containerStyle]}>
      {!!title && (
        <Text
          accessibilityRole={isHeading ? 'header' : undefined}
          maxFontSizeMultiplier={1.5}
          numberOfLines={numberOfLines}
          style={[styles.title, titleStyle]}
        >
          {title}
        </Text>
      )}
      {!!subtitle && (
        <Text numberOfLines={numberOfLines} style={[styles.subtitle, subtitleStyle]}>
          {subtitle}
        </Text>
      )}
    </View>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    container: { paddingTop: 30, paddingBottom: 20, paddingHorizontal: 20 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.light),
      fontSize: Fonts.size.ultraLargest,
      color: text.primary,
    },
    subtitle: {
      ...getFontStyleForWeight(Fonts.weight.medium),
      marginTop: 6,
      fontSize: Fonts.size.normal,
      color: text.secondary,
    },
  });
