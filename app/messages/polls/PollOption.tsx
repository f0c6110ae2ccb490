// One option of a poll, as a radio button. The two bodies with options lay out its content.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { roleOr } from '@/app/design/basics/roleOr';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { useTheme } from '@/app/design/theme/useTheme';
import type { PollAnswer } from '@/app/storage/userData/AnswerDao';
import { TouchableOpacity } from '@/platform/ui/touch';
import { getIsSelected, type Poll } from './polls';

export interface OptionsBodyProps {
  poll: Poll;
  onSelectAnswer(answer: PollAnswer): void;
  /** Marks the chosen option in an app without dark mode. */
  primaryColor: string;
}

interface Props extends OptionsBodyProps {
  answer: PollAnswer;
  label: string;
  height: number;
  /** While it isn't chosen. */
  borderWidth: number;
  /** Whether it gets a tick when it is chosen. */
  hasTick: boolean;
  children: ReactNode;
}

export function PollOption(props: Props) {
  const { poll, answer, label, height, borderWidth, hasTick, primaryColor, onSelectAnswer, children } = props;
  const { background, primary } = useTheme().themeColors;
  const isChosen = getIsSelected(poll.isSubmitted, poll.selectedAnswer, answer);
  const color = roleOr(primary.default, primaryColor);
  const border = isChosen
    ? { borderWidth: 2, borderColor: color }
    : { borderWidth, borderColor: background.separator };
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(label, 'radio')}
      aria-checked={isChosen}
      disabled={poll.isSubmitted || poll.isSubmitting}
      onPress={() => onSelectAnswer(answer)}
      style={[styles.row, { minHeight: height, backgroundColor: background.card }]}
    >
      {children}
      {/* The border and the tick lie over the row, so that choosing it moves no text. */}
      <View style={[styles.overlay, border]}>
        {isChosen && hasTick && <Icon name="ui-tick" iconType={IconType.UI} size={20} style={{ color }} />}
      </View>
    </TouchableOpacity>
  );
}

const borderRadius = 4;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius,
  },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 14,
    borderRadius,
  },
});
