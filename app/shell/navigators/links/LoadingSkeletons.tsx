// Skeletons shown while an item or a list loads.
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { itemSkeletonAnimation } from '@/app/artwork/skeletons/itemSkeletonAnimation';
import { listSkeletonAnimation } from '@/app/artwork/skeletons/listSkeletonAnimation';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Lottie } from '@/platform/ui/lottie';
import type { Animation } from '@/platform/ui/lottie/types';

/**
 * Both skeletons pass these on unchanged; without a progress value the animation simply plays in a
 * loop.
 */
interface Props {
  /** Holds the animation at this share of its length. */
  progress?: number;
}

export const ItemLoadingSkeleton = (props: Props) => (
  <Skeleton {...props} createAnimation={itemSkeletonAnimation} />
);

export const ContainerLoadingSkeleton = (props: Props) => (
  <Skeleton {...props} createAnimation={listSkeletonAnimation} />
);

function Skeleton({
  createAnimation,
  progress,
}: Props & { createAnimation: (isDark: boolean) => Animation }) {
  const isDark = useTheme().isDarkMode;
  // The animation is built again only when dark mode changes, so other renders hand Lottie the
  // same source object. This relies on createAnimation being a stable function, as the two
  // imported ones are; an inline arrow would defeat the memo.
  const animation = useMemo(() => createAnimation(isDark), [createAnimation, isDark]);
  return (
    <View style={[styles.page, isDark && styles.dark]}>
      <Lottie
        source={animation}
        autoPlay
        loop
        progress={progress}
        resizeMode="cover"
        style={styles.animation}
      />
    </View>
  );
}

/**
 * The page centres its children, so the animation needs its own stretch to fill the width. The
 * dark style comes second in the array and replaces just the background.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: 40, backgroundColor: Colors.WHITE },
  dark: { backgroundColor: Colors.BLACK },
  animation: { flex: 1, alignSelf: 'stretch' },
});
