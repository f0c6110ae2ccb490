import { ActivityIndicator, StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  title: string;
  onPress(): void;
  disabled?: boolean;
  /** A spinner turns in the title's place. */
  loading?: boolean;
}

/** The primary button of a finder card, with a loading state. */
export const LoadingButton = ({ title, onPress, disabled = false, loading = false }: Props) => (
  <TouchableOpacity
    {...getAccessibilityAttributes(title, 'button')}
    aria-busy={loading}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
  >
    {loading ? (
      <ActivityIndicator size="small" color={Colors.WHITE} accessibilityLabel="Loading" />
    ) : (
      <Text style={styles.title}>{title}</Text>
    )}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 10,
    marginHorizontal: 20,
    marginBottom: 20,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: Colors.BLUE,
  },
  disabled: { backgroundColor: Colors.GREY_LIGHT_200 },
  title: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    fontSize: Fonts.size.large,
    letterSpacing: 0.5,
    textAlign: 'center',
    color: Colors.WHITE,
  },
});
