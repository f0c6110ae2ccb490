import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Indicator } from '@/app/design/buttons/Indicator';
import { Colors } from '@/app/design/tokens/colors';

/** Dims the window while a screen waits for a response. */
export function LoadingOverlay() {
  const { width, height } = useWindowDimensions();
  return (
    <View style={[styles.layer, { width, height }]}>
      <Indicator color={Colors.WHITE} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BLACK_ALPHA_20,
  },
});
