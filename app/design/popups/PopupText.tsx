/*
 * Turns a popup's message into one flowing paragraph. `renderRun` maps each run to a styled `Text`
 * by its type, and `RunningText` receives the results in their original order under the shared
 * message style.
 */
import { StyleSheet } from 'react-native';
import { RunningText } from '@/app/design/article/RunningText';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { MessageType, type PopupMessage } from './popupMessage';

/** A popup's message: texts and links that wrap together. */
export function PopupText({ messages }: { messages: PopupMessage[] }) {
  const styles = useThemedStyles(createStyles);

  const renderRun = ({ type, text, onPress }: PopupMessage) => {
    switch (type) {
      case MessageType.TEXT:
        return <Text style={styles.run}>{text}</Text>;
      case MessageType.LINK:
        return (
          <Text role="link" onPress={onPress} style={[styles.run, styles.link]}>
            {text}
          </Text>
        );
      // Semi-bold text is a link only when it has `onPress`; otherwise `role` stays undefined and
      // it reads as plain text.
      case MessageType.SEMI_BOLD_TEXT:
        return (
          <Text role={onPress && 'link'} onPress={onPress} style={styles.semiBold}>
            {text}
          </Text>
        );
      // A type outside `MessageType` renders nothing, but its null keeps a place among the runs:
      // 'One' followed by such a run reads as 'One ', with a trailing space.
      default:
        return null;
    }
  };

  return <RunningText runs={messages.map(renderRun)} style={styles.message} />;
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    message: {
      marginTop: 20,
      textAlign: 'center',
      fontSize: Fonts.size.large,
      lineHeight: Fonts.size.largest,
      ...getFontStyleForWeight(Fonts.weight.light),
      color: Colors.BLACK,
    },
    run: { color: roleOr(text.primary, undefined) },
    link: { textDecorationLine: 'underline' },
    semiBold: { ...getFontStyleForWeight(Fonts.weight.semibold), color: text.primary },
  });
