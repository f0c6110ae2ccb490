import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';

export const NoSearchResults = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
    <CachedPicture source={Images.noSearch} style={styles.picture} />
    <Text role="status" style={styles.message}>
      Hmm... we can't find any churches by that name. Is everything spelled correctly?
    </Text>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  content: { alignItems: 'center', paddingTop: 40, paddingBottom: 20, paddingHorizontal: 20, gap: 25 },
  picture: { width: 100, height: 100 },
  message: { fontSize: Fonts.size.normal, textAlign: 'center', color: Colors.GREY_DARK_200 },
});
