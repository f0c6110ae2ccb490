// The wide picture at the top of an item, with its children laid over it.
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { getSeparatorColor } from '@/app/design/church/colors';
import { useTheme } from '@/app/design/theme/useTheme';
import { Metrics } from '@/app/design/tokens/metrics';
import { HeaderPicture } from './HeaderPicture';
import type { HeaderImageProps } from './headerProps';

export function ImageItemHeader({ children, ...picture }: HeaderImageProps & { children?: ReactNode }) {
  const { background } = useTheme().themeColors;
  const { width } = useWindowDimensions();
  const borderColor = roleOr(background.separator, getSeparatorColor(picture.settings));
  return (
    <View style={[styles.frame, { borderColor }]}>
      <HeaderPicture
        {...picture}
        format="lmw"
        placeholderHeight={width * Metrics.ratio16to9}
        style={styles.picture}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderBottomWidth: StyleSheet.hairlineWidth },
  // A ratio, not a measured width, so that the first frame already has the final height.
  picture: { width: '100%', aspectRatio: 1 / Metrics.ratio16to9 },
});
