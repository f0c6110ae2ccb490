import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { LazySvgIcon } from '@/app/design/icons/LazySvgIcon';
import { Metrics } from '@/app/design/tokens/metrics';
import { useThrottledFunction } from '@/lib/hooks/useThrottledFunction';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  tintColor: string;
  /** The button stays off until there is a file. */
  fileUri?: string;
  onPress?(): void;
}

/** The header's button that shares the statement. */
export function ShareIcon({ tintColor, fileUri, onPress }: Props) {
  // A second press would open another sheet over the first.
  const press = useThrottledFunction(() => onPress?.(), 1000);
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes('Share', 'button')}
      disabled={!fileUri}
      onPress={press}
      style={[styles.button, !fileUri && styles.off]}
    >
      <LazySvgIcon name="Share" fill={tintColor} width={24} height={24} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    width: Metrics.buttonSize,
    height: Metrics.buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.5 },
});
