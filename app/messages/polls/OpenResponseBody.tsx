// The text field of an open-response question, and the sent text once it is answered.
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { getShadow } from '@/app/design/tokens/shadows';
import { useWatchForm } from '@/app/navigation/changedForms';
import type { PollAnswer } from '@/app/storage/userData/AnswerDao';
import { Text, TextInput } from '@/platform/ui/text';
import type { Poll } from './polls';

interface Props {
  poll: Poll;
  initialHeight: number;
  disabled?: boolean;
  onSelectAnswer(answer: PollAnswer | null): void;
  onChangeResponse(text: string): void;
}

export function OpenResponseBody({
  poll,
  initialHeight,
  disabled = false,
  onSelectAnswer,
  onChangeResponse,
}: Props) {
  const styles = useThemedStyles(createStyles);
  const { placeholder } = useTheme().themeColors.text;
  useWatchForm(() => !poll.isSubmitted && Boolean(poll.response));
  // The text is sent together with the question's only option.
  const [slot] = poll.answers;
  if (!slot) return null;

  if (poll.isSubmitted) {
    return (
      <View style={styles.box}>
        <Text style={[styles.text, styles.title]}>Your response</Text>
        <Text style={[styles.text, styles.response]}>{slot.response}</Text>
      </View>
    );
  }
  return (
    <TextInput
      accessibilityLabel={poll.question?.text ?? 'Your response'}
      multiline
      scrollEnabled={false}
      readOnly={disabled}
      placeholder={slot.text ?? ''}
      placeholderTextColor={placeholder}
      value={poll.response ?? slot.response ?? ''}
      onChangeText={text => {
        onSelectAnswer(text ? slot : null);
        onChangeResponse(text);
      }}
      style={[styles.box, styles.text, styles.field, { minHeight: initialHeight }]}
    />
  );
}

const createStyles = ({ themeColors: { background, text }, isDarkMode }: Theme) =>
  StyleSheet.create({
    box: {
      ...getShadow(isDarkMode),
      padding: 16,
      borderRadius: 4,
      backgroundColor: background.card,
    },
    text: { color: text.primary, fontSize: Fonts.size.largePlus },
    field: { textAlignVertical: 'top' },
    title: getFontStyleForWeight(Fonts.weight.bold),
    response: { marginTop: 8, fontStyle: 'italic' },
  });
