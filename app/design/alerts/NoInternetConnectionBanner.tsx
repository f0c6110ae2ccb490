// A bar over a screen's content that says that the device is offline. Its owner decides how long it is shown.
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

export const NoInternetConnectionBanner = ({ top = 0 }: { top?: number }) => (
  <View role="alert" style={[styles.bar, { top }]}>
    <Text style={styles.text}>No Internet Connection</Text>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: 45,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.GREY_DARK_200,
    pointerEvents: 'none',
  },
  text: { fontSize: Fonts.size.small, textAlign: 'center', color: Colors.WHITE },
});
