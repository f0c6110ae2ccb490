// The short options of an attitude poll, which never shows results.
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { type OptionsBodyProps, PollOption } from './PollOption';

export function AttitudePollBody(props: OptionsBodyProps) {
  const { question, answers } = props.poll;
  const styles = useThemedStyles(createStyles);
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={question?.text ?? undefined}
      style={styles.options}
    >
      {answers.map(answer => (
        <PollOption
          key={answer.uuid}
          {...props}
          answer={answer}
          label={answer.text ?? ''}
          height={50}
          borderWidth={1}
          hasTick
        >
          <Text style={styles.text}>{answer.text?.toUpperCase()}</Text>
        </PollOption>
      ))}
    </View>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    options: { gap: 10, marginHorizontal: '10%' },
    text: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      flex: 1,
      marginHorizontal: 24,
      color: text.primary,
      fontSize: Fonts.size.normal,
      textAlign: 'center',
    },
  });
