// Stories of the full-screen views: image modal, message screen and loading overlay.
import { ScrollView, StyleSheet } from 'react-native';
import { FavoritesDeprecatedScreen } from '@/app/design/sheets/FavoritesDeprecatedScreen';
import { ImageModalView } from '@/app/design/sheets/ImageModalView';
import { LoadingOverlay } from '@/app/design/sheets/LoadingOverlay';
import { Colors } from '@/app/design/tokens/colors';
import { EmptyContainersScreen } from '@/app/shell/navigators/tabs/EmptyContainersScreen';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';

/**
 * The engine calls this with storiesOf, and each call inside opens its own heading. The render
 * functions run later still, so they can read the styles declared at the bottom of the module.
 */
const stories: StoryFunction = storiesOf => {
  // The white scroll view gives the overlay a plain page to lie on.
  storiesOf('Components|Overlay').add('Default Overlay', () => (
    <ScrollView style={styles.white}>
      <LoadingOverlay />
    </ScrollView>
  ));
  // imageRef takes a function here, so what the modal hands over as its image node goes to an
  // action instead of being kept.
  storiesOf('Screens|Modal').add('Image', () => (
    <ImageModalView
      uri={pictureUrl('lighthouse/boat-shed/sqr.jpg')}
      imageRef={action('Save image node')}
      onPress={action('Press screen')}
    />
  ));
  storiesOf('Screens|FavoritesDeprecatedScreen').add('default', () => <FavoritesDeprecatedScreen />);
  storiesOf('Screens|EmptyContainersScreen').add('default', () => <EmptyContainersScreen />);
};

export default stories;

const styles = StyleSheet.create({ white: { backgroundColor: Colors.WHITE } });
