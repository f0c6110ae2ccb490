// The frame of every poll: the question, its body, the total, and the send button or a thank-you.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { getPrimaryColor } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getCustomFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { useKeyboardLayout } from '@/platform/keyboard/useKeyboardLayout';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { Text } from '@/platform/ui/text';
import { PollSubmitButton } from './PollSubmitButton';
import type { Poll } from './polls';

interface Props {
  poll: Poll;
  settings: Settings;
  /** Shown under the pressed button. */
  defaultBgColor: string;
  displayTotalResponses: boolean;
  onSubmitAnswer(): void;
  children: ReactNode;
}

const fadeHeight = 15;

const fadeTo = (stopColor: string): Shape[] => [
  {
    type: 'definitions',
    shapes: [
      {
        type: 'linearGradient',
        id: 'fade',
        x2: '0%',
        y2: '100%',
        shapes: [
          { type: 'stop', offset: '0%', stopColor, stopOpacity: 0 },
          { type: 'stop', offset: '100%', stopColor, stopOpacity: 1 },
        ],
      },
    ],
  },
  // Wider than any screen; the SVG clips it.
  { type: 'rect', width: 4000, height: fadeHeight, fill: 'url(#fade)' },
];

export function NotificationPoll(props: Props) {
  const { poll, settings, defaultBgColor, displayTotalResponses, onSubmitAnswer, children } = props;
  const styles = useThemedStyles(createStyles);
  const backgroundColor = useTheme().themeColors.background.default;
  const [covered, onLayout] = useKeyboardLayout();
  const lightFont = getCustomFontStyleForWeight(settings, Fonts.weight.light);

  return (
    <View style={[styles.frame, { backgroundColor }]}>
      <View style={styles.scrollArea}>
        <KeyboardAwareScroll
          // The footer makes room for the keyboard.
          automaticallyAdjustKeyboardInsets={false}
          contentContainerStyle={styles.content}
        >
          <Text
            accessibilityRole="header"
            style={[styles.question, lightFont]}
            testID="notification-poll-question"
          >
            {poll.question?.text}
          </Text>
          {children}
          {displayTotalResponses && poll.isSubmitted && (
            <Text style={styles.total} testID="total-responses">
              Total Responses: {poll.count}
            </Text>
          )}
          <View style={styles.gap} />
        </KeyboardAwareScroll>
        <View style={styles.fade}>
          <Drawing width="100%" height={fadeHeight} shapes={fadeTo(backgroundColor)} />
        </View>
      </View>
      <View onLayout={onLayout} style={{ paddingBottom: covered }}>
        <View style={styles.footer}>
          {poll.isSubmitted ? (
            <Text accessibilityRole="alert" style={[styles.thanks, lightFont]} testID="thank-you-message">
              Thank you for your response
            </Text>
          ) : (
            <PollSubmitButton
              submitText="SEND"
              rowHeight={50}
              isDisabled={!poll.selectedAnswer}
              isSubmitting={poll.isSubmitting}
              defaultBgColor={defaultBgColor}
              primaryColor={getPrimaryColor(settings)}
              onSubmitAnswer={onSubmitAnswer}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const inset = 16;

function createStyles({ themeColors: { text } }: Theme) {
  const heading = { color: roleOr(text.primary, Colors.BLACK), fontSize: Fonts.size.largest };
  return StyleSheet.create({
    frame: { flex: 1 },
    scrollArea: { flex: 1 },
    content: { paddingHorizontal: inset },
    question: { ...heading, marginVertical: 24 },
    total: {
      marginTop: 12,
      color: roleOr(text.secondary, Colors.GREY_LIGHT_100),
      fontSize: Fonts.size.small,
      fontStyle: 'italic',
      textAlign: 'right',
    },
    gap: { height: fadeHeight },
    fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: fadeHeight, pointerEvents: 'none' },
    footer: { minHeight: 70, justifyContent: 'center', paddingHorizontal: inset, paddingVertical: 10 },
    thanks: { ...heading, textAlign: 'center' },
  });
}
