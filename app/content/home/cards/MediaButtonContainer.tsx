// The bar over the bottom of a picture that holds its play buttons.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';

export const MediaButtonContainer = ({ children }: { children?: ReactNode }) => (
  <View style={[styles.bar, featureFlags.VIDEO_SMART_PLAYBACK() ? styles.smartPadding : styles.padding]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 100,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  padding: { padding: 15 },
  smartPadding: { paddingBottom: 24, paddingHorizontal: 20 },
});
