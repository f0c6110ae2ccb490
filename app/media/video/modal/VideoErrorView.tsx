// Shown on the modal screen in place of a video that can't be played.
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

const messages = {
  unsupported: 'This video format is not supported',
  offline: 'The network connection is offline.\r\nPlease try again later.',
  failed: 'Unable to play video',
};

export function VideoErrorView({ reason }: { reason: keyof typeof messages }) {
  return (
    <View style={styles.view}>
      <SvgIcon name="AlertCircle" viewBox="0 0 26 26" width={40} height={40} fill={Colors.WHITE} />
      <Text accessibilityRole="alert" style={styles.message}>
        {messages[reason]}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: Colors.BLACK,
  },
  message: { color: Colors.WHITE, fontSize: Fonts.size.larger, textAlign: 'center' },
});
