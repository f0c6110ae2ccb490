// Wrapper of every list row; the row's template decides its content.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { listRowStyles } from './listRowStyles';

interface Props {
  children?: ReactNode;
  onRowPress?: () => void;
  /** A step of `Metrics.listItemRowHeight`. Large text may need more. */
  rowHeight?: number;
  first?: boolean;
  last?: boolean;
  /** The flat look that some lists keep in the release. */
  useLegacyStyle?: boolean;
  /** Goes over the release's current look only. */
  cardStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  /** Unread, in the refreshed look. */
  showDot?: boolean;
  /** Only for a row that can be chosen. */
  isChosen?: boolean;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

export function ListRow({
  children,
  onRowPress,
  rowHeight = Metrics.buttonSize,
  first,
  last,
  useLegacyStyle,
  cardStyle,
  testID,
  accessibilityLabel,
  showDot,
  isChosen,
}: Props) {
  const styles = useThemedStyles(listRowStyles);
  const [frame, content] = isRefreshed
    ? [styles.containerNewUI, [styles.contentNewUI, showDot && unread.content]]
    : useLegacyStyle
      ? [styles.containerLegacy, styles.contentLegacy]
      : [styles.container, [styles.content, cardStyle]];
  return (
    <View style={[frame, first && styles.containerFirst, last && styles.containerLast]}>
      <TouchableOpacity
        accessibilityLabel={accessibilityLabel}
        accessibilityRole={isChosen === undefined ? 'button' : 'checkbox'}
        aria-checked={isChosen}
        onPress={onRowPress}
        style={[content, { minHeight: rowHeight }]}
        testID={testID}
      >
        {children}
      </TouchableOpacity>
    </View>
  );
}

const unread = StyleSheet.create({ content: { backgroundColor: Colors.BLUE_LIGHT_275 } });
