// The modal video screen's layout: the largest 16:9 area that fits, on black, and a close button.
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { Icon } from '@/app/design/icons/Icon';
import { Colors } from '@/app/design/tokens/colors';
import { useSafeArea } from '@/platform/ui/safeArea';
import { TouchableOpacity } from '@/platform/ui/touch';

const aspectRatio = 16 / 9;

interface Props {
  /** Fills the video area. */
  children?: ReactNode;
  onClose(): void;
  isCloseButtonUnderVideo?: boolean;
}

export function VideoModalView({ children, onClose, isCloseButtonUnderVideo = false }: Props) {
  const window = useWindowDimensions();
  const insets = useSafeArea();
  const width = Math.min(window.width, window.height * aspectRatio);

  const closeButton = (
    <TouchableOpacity
      {...getAccessibilityAttributes('Close', 'button')}
      hitSlop={2}
      onPress={onClose}
      style={[styles.close, { top: Math.max(insets.top, 20), left: insets.left + 5 }]}
    >
      <Icon name="cross" size={18} style={styles.cross} />
    </TouchableOpacity>
  );

  return (
    <View style={styles.screen} testID="videoModal">
      {isCloseButtonUnderVideo && closeButton}
      <View style={{ width, height: width / aspectRatio }}>{children}</View>
      {!isCloseButtonUnderVideo && closeButton}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.BLACK },
  close: {
    position: 'absolute',
    width: 60,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    // In landscape it may lie over a light picture.
    backgroundColor: Colors.BLACK_ALPHA_40,
  },
  cross: { color: Colors.WHITE },
});
