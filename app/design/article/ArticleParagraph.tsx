import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { ArticleText } from './ArticleText';
import type { ArticleRun, ParagraphBlock } from './articleBlock';
import { LinkText } from './LinkText';
import { RunningText } from './RunningText';

type Props = ParagraphBlock & { navigation?: unknown };

export function ArticleParagraph({ contents, navigation, ...block }: Props) {
  const styles = useThemedStyles(createStyles);
  if (!contents && block.text) {
    return (
      <View style={styles.box}>
        <ArticleText {...block} />
      </View>
    );
  }
  // Inside a text, a link would lose its touch area.
  if (contents?.length === 1 && contents[0]?.type === 'link') {
    const [link] = contents;
    return (
      <View style={[styles.box, styles.loneLink]}>
        <LinkText {...link} textStyle={[styles.runs, link.textStyle]} navigation={navigation} />
      </View>
    );
  }
  return (
    <RunningText
      runs={(contents ?? []).map(run => renderRun(run, navigation))}
      style={[styles.box, styles.runs]}
    />
  );
}

function renderRun(run: ArticleRun, navigation: unknown) {
  if (run.type === 'text') return <ArticleText {...run} />;
  return run.type === 'link' ? <LinkText {...run} navigation={navigation} /> : null;
}

const createStyles = ({ themeColors }: Theme) =>
  StyleSheet.create({
    box: { marginBottom: 20 },
    loneLink: { alignItems: 'flex-start' },
    runs: {
      fontSize: Fonts.size.standard,
      lineHeight: 24,
      ...getFontStyleForWeight(Fonts.weight.light),
      color: themeColors.text.secondary,
    },
  });
