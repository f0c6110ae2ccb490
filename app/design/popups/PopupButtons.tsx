/*
 * Draws the buttons at the foot of a popup, stacked or in a row. `PopupButtons` lays out one
 * bordered cell per entry and spreads the entry into `AnswerButton`, which handles the press, the
 * spinner and the accessibility state. Both take their styles from `createStyles`.
 */
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { Indicator } from '@/app/design/buttons/Indicator';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableHighlight } from '@/platform/ui/touch';
import type { PopupButton } from './popupMessage';

interface Props {
  buttons: PopupButton[];
  isHorizontal?: boolean;
}

/** A popup's buttons, each below a hairline. */
export function PopupButtons({ buttons, isHorizontal = false }: Props) {
  // Labels are the React keys, so two buttons of one popup must not share a label. With
  // `isHorizontal` the cells split the width evenly and each but the last gets a right border: of
  // two buttons, only index 0 passes `index < 1`.
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.footer, isHorizontal && styles.row]}>
      {buttons.map((button, index) => (
        <View
          key={button.label}
          style={[
            styles.button,
            isHorizontal && styles.half,
            isHorizontal && index < buttons.length - 1 && styles.divided,
          ]}
        >
          <AnswerButton {...button} />
        </View>
      ))}
    </View>
  );
}

/**
 * While loading, the spinner replaces the label, yet the accessibility attributes are still built
 * from `label`, so the button keeps its name. `loading` alone doesn't block presses: that takes
 * `disabled`, which drops the handler.
 */
function AnswerButton({ label, onPress, color, disabled = false, loading = false }: PopupButton) {
  const styles = useThemedStyles(createStyles);
  return (
    <TouchableHighlight
      {...getAccessibilityAttributes(label, 'button')}
      // Not `disabled`: it still shows that it was pressed.
      aria-disabled={disabled}
      aria-busy={loading}
      onPress={disabled ? undefined : onPress}
      underlayColor={styles.pressed.backgroundColor}
    >
      <View style={styles.touchArea}>
        {loading ? <Indicator color={color} /> : <Text style={[styles.label, { color }]}>{label}</Text>}
      </View>
    </TouchableHighlight>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) => {
  // The flag is read when the styles are created, not when the module loads.
  const hairline = featureFlags.DARK_MODE_PLS() ? text.quaternary : Colors.GREY;
  return StyleSheet.create({
    footer: { alignSelf: 'stretch' },
    row: { flexDirection: 'row' },
    button: { borderTopWidth: 1, borderColor: hairline },
    half: { flex: 1, justifyContent: 'center' },
    divided: { borderRightWidth: 1 },
    touchArea: { alignItems: 'center', paddingHorizontal: 8, paddingVertical: 20 },
    pressed: { backgroundColor: background.cardElevated },
    label: {
      textAlign: 'center',
      fontSize: Fonts.size.large,
      ...getFontStyleForWeight(Fonts.weight.semibold),
    },
  });
};
