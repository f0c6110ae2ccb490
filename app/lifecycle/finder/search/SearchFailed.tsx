import { ScrollView, StyleSheet } from 'react-native';
import { getFailureTexts } from '@/app/core/errors/failureTexts';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { LiveRegion } from '@/platform/ui/liveRegion';
import { Text } from '@/platform/ui/text';

interface Props {
  networkStatus?: boolean | null;
  onTryAgain(): void;
}

export function SearchFailed({ networkStatus, onTryAgain }: Props) {
  const { header, message } = getFailureTexts(networkStatus);
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      <LiveRegion error={header} role="alert">
        <Text style={styles.header}>{header}</Text>
      </LiveRegion>
      <Text style={styles.message}>{message}</Text>
      <ActionButton label="TRY AGAIN" backgroundColor={Colors.BLUE} onPress={onTryAgain} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  content: { alignItems: 'center', paddingTop: 40, paddingBottom: 20, paddingHorizontal: 20, gap: 12 },
  header: {
    ...getFontStyleForWeight(Fonts.weight.medium),
    fontSize: Fonts.size.large,
    textAlign: 'center',
    color: Colors.GREY_DARK_300,
  },
  message: { fontSize: Fonts.size.normal, textAlign: 'center', color: Colors.GREY_DARK_200 },
});
