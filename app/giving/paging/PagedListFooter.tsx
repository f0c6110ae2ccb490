import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Indicator } from '@/app/design/buttons/Indicator';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { ListFooter } from '@/app/lists/ListFooter';
import { Text } from '@/platform/ui/text';

interface Props {
  isComplete: boolean;
  isGettingMore: boolean;
  /** Shown once there is nothing more to load. */
  message: string;
}

export const PagedListFooter = ({ isComplete, isGettingMore, message }: Props) => (
  <>
    {isComplete &&
      (featureFlags.APP_UI_REFRESH() ? <ListFooter message={message} /> : <PlainFooter message={message} />)}
    {isGettingMore && (
      <View style={styles.spinner}>
        <Indicator size="large" color={Colors.GREY} />
      </View>
    )}
  </>
);

function PlainFooter({ message }: Pick<Props, 'message'>) {
  const { text } = useTheme().themeColors;
  return <Text style={[styles.message, { color: text.secondary }]}>{message}</Text>;
}

const styles = StyleSheet.create({
  spinner: { alignItems: 'center', paddingVertical: 24 },
  message: { paddingVertical: 32, paddingHorizontal: 16, fontSize: Fonts.size.small, textAlign: 'center' },
});
