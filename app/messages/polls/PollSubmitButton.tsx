// The button that sends a poll's answer.
import { StyleSheet, View } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableHighlight } from '@/platform/ui/touch';

interface Props {
  isDisabled: boolean;
  isSubmitting?: boolean;
  onSubmitAnswer(): void;
  submitText?: string;
  rowHeight: number;
  /** The border's color. */
  separatorColor?: string;
  /** Shown under the pressed button. */
  defaultBgColor: string;
  /** The fill in an app without dark mode. */
  primaryColor: string;
}

export function PollSubmitButton(props: Props) {
  const { isDisabled, isSubmitting = false, submitText = 'VOTE', rowHeight, separatorColor } = props;
  const { background, primary, text } = useTheme().themeColors;
  const backgroundColor = isDisabled
    ? roleOr(background.buttonDisabled, Colors.GREY_LIGHT_200)
    : roleOr(primary.background, props.primaryColor);
  const color = isDisabled ? text.buttonDisabled : Colors.WHITE;
  return (
    <TouchableHighlight
      {...getAccessibilityAttributes(submitText, 'button')}
      aria-busy={isSubmitting}
      disabled={isDisabled}
      onPress={props.onSubmitAnswer}
      underlayColor={props.defaultBgColor}
      style={styles.touchable}
    >
      <View
        style={[
          styles.box,
          { minHeight: rowHeight, backgroundColor },
          !!separatorColor && { borderWidth: StyleSheet.hairlineWidth, borderColor: separatorColor },
        ]}
      >
        {isSubmitting ? (
          <LoadingView size="small" color={Colors.WHITE} style={styles.box} />
        ) : (
          <Text style={[styles.caption, { color }]}>{submitText}</Text>
        )}
      </View>
    </TouchableHighlight>
  );
}

const borderRadius = 4;

const styles = StyleSheet.create({
  touchable: { borderRadius },
  box: { alignItems: 'center', justifyContent: 'center', borderRadius },
  caption: { ...getFontStyleForWeight(Fonts.weight.semibold), fontSize: Fonts.size.normal },
});
