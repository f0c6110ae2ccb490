// The options of a poll with results: once it is answered, each shows its share of all responses.
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { type OptionsBodyProps, PollOption } from './PollOption';
import { countOf } from './polls';

export function QuestionPollBody(props: OptionsBodyProps) {
  const { question, answers, count, isSubmitted } = props.poll;
  const styles = useThemedStyles(createStyles);
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={question?.text ?? undefined}
      style={styles.options}
    >
      {answers.map(answer => {
        const text = answer.text ?? '';
        const share = `${count ? Math.round((countOf(answer) * 100) / count) : 0}%`;
        return (
          <PollOption
            key={answer.uuid}
            {...props}
            answer={answer}
            label={isSubmitted ? `${text}, ${share}` : text}
            height={72}
            borderWidth={0.5}
            hasTick={!isSubmitted}
          >
            <Text numberOfLines={2} style={[styles.text, styles.label]}>
              {text}
            </Text>
            <View style={styles.end}>
              {isSubmitted && (
                <Text style={styles.text} testID="submittedPercentage">
                  {share}
                </Text>
              )}
            </View>
          </PollOption>
        );
      })}
    </View>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    options: { gap: 10 },
    text: { color: text.primary, fontSize: Fonts.size.large },
    label: { ...getFontStyleForWeight(Fonts.weight.bold), flex: 1 },
    end: { minWidth: 56, alignItems: 'flex-end' },
  });
