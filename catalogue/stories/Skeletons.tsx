// What plays while a link to an item or a list is being followed.
import { StyleSheet } from 'react-native';
import { itemSkeletonAnimation } from '../../app/artwork/skeletons/itemSkeletonAnimation';
import { listSkeletonAnimation } from '../../app/artwork/skeletons/listSkeletonAnimation';
import { useTheme } from '../../app/design/theme/useTheme';
import { Lottie } from '../../platform/lottie';
import type { Animation } from '../../platform/lottie/types';

const Playing = ({ source }: { source: Animation }) => (
  <Lottie source={source} autoPlay loop resizeMode="cover" style={styles.page} />
);

export const skeletonStories = {
  Item: () => <Playing source={itemSkeletonAnimation(useTheme().isDarkMode)} />,
  List: () => <Playing source={listSkeletonAnimation(useTheme().isDarkMode)} />,
};

const styles = StyleSheet.create({ page: { flex: 1 } });
