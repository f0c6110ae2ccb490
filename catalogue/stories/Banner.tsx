/*
 * Registers a single story that shows the banner in a scroll view on white, with a press handler
 * that does nothing.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Banner } from '@/app/design/alerts/Banner';
import { Colors } from '@/app/design/tokens/colors';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Snackbar').add('Snackbar', () => (
    <ScrollView style={styles.page}>
      <Banner text="Snackbar" onPress={() => {}} />
    </ScrollView>
  ));

export default stories;

const styles = StyleSheet.create({ page: { backgroundColor: Colors.WHITE } });
