import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';

/** Styles shared by the components that render a container's rows. */
export const templateListStyles = ({ themeColors: { background } }: Theme) =>
  StyleSheet.create({
    flexOne: { flex: 1 },
    list: { flex: 1, backgroundColor: Colors.TRANSPARENT },
    defaultBackground: { backgroundColor: background.default },
    headerImage: { marginHorizontal: 16, marginTop: 20, borderRadius: Metrics.borderRadius },
  });
