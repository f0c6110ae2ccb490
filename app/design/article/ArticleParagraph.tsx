import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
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
  return <RunningText runs={(contents ?? []).map(run => renderRun(run, navigation))} style={styles.runs} />;
}

function renderRun(run: ArticleRun, navigation: unknown) {
  if (run.type === 'text') return <ArticleText {...run} />;
  return run.type === 'link' ? <LinkText {...run} navigation={navigation} /> : null;
}

const createStyles = ({ themeColors }: Theme) =>
  StyleSheet.create({
    box: { marginBottom: 20 },
    runs: {
      marginBottom: 20,
      fontSize: Fonts.size.standard,
      lineHeight: 24,
      ...getFontStyleForWeight(Fonts.weight.light),
      color: roleOr(themeColors.text.secondary, Colors.GREY_DARK_200),
    },
  });
