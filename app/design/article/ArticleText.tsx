import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import type { ArticleBlock } from './articleBlock';

interface Props {
  type?: ArticleBlock['type'];
  text?: string;
  bold?: boolean;
  italic?: boolean;
  center?: boolean;
}

const headingLevels: Partial<Record<ArticleBlock['type'], number>> = { title: 2, subtitle: 3, header: 3 };

export function ArticleText({ type = 'text', text, bold, italic, center }: Props) {
  const styles = useThemedStyles(articleTextStyles);
  const level = headingLevels[type];
  return (
    <Text
      {...(level && { role: 'heading', 'aria-level': level })}
      style={[
        type === 'title' || type === 'subtitle' || type === 'header' ? styles[type] : styles.text,
        bold && styles.bold,
        italic && styles.italic,
        center && styles.center,
      ]}
    >
      {text}
    </Text>
  );
}

export const articleTextStyles = ({ themeColors: { text } }: Theme) => {
  const quieter = {
    fontSize: Fonts.size.large,
    ...getFontStyleForWeight(Fonts.weight.medium),
    color: text.secondary,
  };
  return StyleSheet.create({
    title: {
      marginVertical: 20,
      fontSize: Fonts.size.larger,
      ...getFontStyleForWeight(Fonts.weight.semibold),
      color: text.primary,
    },
    subtitle: { ...quieter, marginBottom: 20 },
    header: quieter,
    text: {
      paddingRight: 3,
      fontSize: Fonts.size.normal,
      lineHeight: 24,
      color: text.tertiary,
    },
    bold: getFontStyleForWeight(Fonts.weight.bold),
    italic: { fontStyle: 'italic' },
    center: { alignSelf: 'center', textAlign: 'center' },
  });
};
