import { ScrollView, StyleSheet } from 'react-native';
import { SnackbarBottom } from '@/app/design/sheets/SnackbarBottom';
import { Colors } from '@/app/design/tokens/colors';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|SnackbarBottom')
    .add('Bookmark Added', () => <Snackbar actionText="Go to My List" actionOnPress={() => {}} />)
    .add('No action', () => <Snackbar />);

export default stories;

const Snackbar = (action: { actionText?: string; actionOnPress?: () => void }) => (
  <ScrollView style={styles.page}>
    <SnackbarBottom
      appPrimaryColor={Colors.BLUE}
      mainText="Added to Bookmarks"
      svgIconName="BookmarkAdded"
      {...action}
    />
  </ScrollView>
);

const styles = StyleSheet.create({ page: { height: 400, flexGrow: 0, backgroundColor: Colors.BLACK } });
