import { StyleSheet, View } from 'react-native';
import { Dot } from '@/app/design/basics/Dot';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { ArticleParagraph } from './ArticleParagraph';
import type { ParagraphBlock } from './articleBlock';

export function ArticleBulletPoint(block: ParagraphBlock & { navigation?: unknown }) {
  const { text } = useTheme().themeColors;
  return (
    <View style={styles.row}>
      <View style={styles.dot}>
        <Dot color={text.primary} fontSize={Fonts.size.larger} />
      </View>
      <View style={styles.text}>
        <ArticleParagraph {...block} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: 10 },
  dot: { alignItems: 'center', justifyContent: 'flex-start', marginRight: 5, top: -2 },
  text: { flexShrink: 1 },
});
