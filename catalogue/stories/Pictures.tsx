// Gallery of the bundled images.
import { ScrollView, StyleSheet } from 'react-native';
import * as Images from '@/app/images/images';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';
import { CachedPicture } from '@/platform/ui/picture';

/**
 * Listed by hand, so an image added to the bundle appears here only after it gets an entry. The
 * key is both the caption and the React key.
 */
const entries = {
  Bookmarks: Images.bookmarks,
  'Mobile number': Images.mobileNumber,
  Notes: Images.notes,
  Notifications: Images.notifications,
  Security: Images.security,
  'Sign in': Images.signIn,
  Event: Images.event,
};

/**
 * The sections are inline within a single row, and the pictures share one fixed size of 56 by 56,
 * whatever the dimensions of the source, so that they can be compared.
 */
export const PngImageGallery = () => (
  <ScrollView>
    <StoryRow>
      {Object.entries(entries).map(([title, picture]) => (
        <StorySection key={title} title={title} inline>
          <CachedPicture source={picture} style={styles.picture} />
        </StorySection>
      ))}
    </StoryRow>
  </ScrollView>
);

const styles = StyleSheet.create({ picture: { width: 56, height: 56 } });
