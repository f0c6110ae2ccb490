// The filled button for a screen's primary action.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { Indicator } from './Indicator';

interface Props {
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Turns in the caption's place while the button's work is being done. */
  showIndicator?: boolean;
  fullWidth?: boolean;
  backgroundColor?: string;
  borderColor?: string;
  textColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

function ThemedActionButton(props: Props) {
  const { text, background, primary } = useTheme().themeColors;
  const { disabled, showIndicator, backgroundColor = primary.background, textColor = Colors.WHITE } = props;
  return (
    <FilledButton
      {...props}
      fill={disabled || showIndicator ? background.buttonDisabled : backgroundColor}
      captionColor={disabled ? text.buttonDisabled : textColor}
    />
  );
}

function LegacyActionButton(props: Props) {
  const { disabled, showIndicator, backgroundColor = Colors.GREY_DARK_100, textColor = Colors.WHITE } = props;
  return (
    <FilledButton
      {...props}
      fill={disabled || showIndicator ? Colors.GREY_LIGHT_300 : backgroundColor}
      captionColor={textColor}
    />
  );
}

export const ActionButton = featureFlags.DARK_MODE() ? ThemedActionButton : LegacyActionButton;

function FilledButton({
  label,
  onPress,
  disabled = false,
  showIndicator = false,
  fullWidth = false,
  fill,
  borderColor,
  captionColor,
  containerStyle,
  testID,
}: Props & { fill: string; captionColor: string }) {
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(label, 'button')}
      aria-busy={showIndicator}
      disabled={disabled || showIndicator}
      onPress={onPress}
      style={[styles.touchable, fullWidth && styles.fullWidth, containerStyle]}
      testID={testID}
    >
      <View
        style={[
          styles.box,
          { backgroundColor: fill },
          fullWidth && styles.fullWidth,
          !!borderColor && { borderWidth: 1, borderColor },
        ]}
      >
        {showIndicator ? (
          <Indicator />
        ) : (
          <Text style={[styles.caption, { color: captionColor }]}>{label}</Text>
        )}
      </View>
    </TouchableOpacity>
  );
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

// Minimum heights, so that a caption in large text can take a second line.
const styles = StyleSheet.create({
  touchable: { alignSelf: 'center', maxWidth: '100%', marginTop: 25 },
  box: {
    minHeight: 44,
    minWidth: 160,
    paddingHorizontal: 15,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: isRefreshed ? 4 : 0,
  },
  fullWidth: { alignSelf: 'stretch', minWidth: 0, minHeight: 50 },
  caption: {
    fontSize: Fonts.size.small,
    fontWeight: isRefreshed ? Fonts.weight.semibold : Fonts.weight.bold,
    textTransform: isRefreshed ? 'uppercase' : 'none',
    textAlign: featureFlags.CLOSE_PROFILE() ? 'center' : undefined,
  },
});
