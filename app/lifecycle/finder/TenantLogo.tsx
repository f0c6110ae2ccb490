/*
 * Shows a picture from a URL in a small rounded box whose border follows the theme.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { CachedPicture } from '@/platform/ui/picture';

interface Props {
  url: string;
  /**
   * A failed load is only reported; the empty box stays until the caller replaces it.
   */
  onError?(): void;
  style?: StyleProp<ViewStyle>;
}

/** A church's square logo beside its name. */
export function TenantLogo({ url, onError, style }: Props) {
  const { isDarkMode } = useTheme();
  const borderColor = isDarkMode ? Colors.WHITE_ALPHA_20 : Colors.BLACK_ALPHA_20;
  return (
    <View style={[styles.box, { borderColor }, style]}>
      <CachedPicture source={{ uri: url }} onError={onError} style={styles.picture} />
    </View>
  );
}

/**
 * The box clips the picture to its rounded corners. Its ground is white in dark mode too, behind
 * logos with transparent parts.
 */
const styles = StyleSheet.create({
  box: {
    width: 50,
    height: 50,
    borderRadius: 8,
    borderWidth: StyleSheet.hairlineWidth,
    overflow: 'hidden',
    backgroundColor: Colors.WHITE,
  },
  picture: { width: 50, height: 50 },
});
