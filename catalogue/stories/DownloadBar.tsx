/*
 * Shows the update download bar over a page with a hint, with its flags set by knobs. The flags
 * start as false, and the bar decides from them whether to appear. Database details are fixed and
 * the download error is null, so the failed state is not reachable from the knobs. Hint and styles
 * are declared below the stories, which works because they are read only when a story renders.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { DownloadBar } from '@/app/lifecycle/updates/DownloadBar';
import { action } from '@/catalogue/engine/action';
import { boolean, color } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { useInk } from '@/catalogue/support/useInk';
import { Text } from '@/platform/ui/text';

const currentDbInfo = { dbSize: 200, dbSizeCompressed: 100, dbUrl: 'url', dbVersion: 'version' };

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|DownloadBar').add('DownloadBar', () => (
    <View style={styles.page}>
      <Hint />
      <View style={styles.screen}>
        <DownloadBar
          isHidden={boolean('isHidden', false)}
          isDbDownloading={boolean('isDbDownloading', false)}
          isDbApplyPending={boolean('isDbApplyPending', false)}
          primaryColor={color('primaryColor', Colors.BLUE)}
          isPullingToRefresh={boolean('isPullingToRefresh', false)}
          deepLinkInProgress={boolean('deepLinkInProgress', false)}
          isOnSplashScreen={boolean('isOnSplashScreen', false)}
          dbDownloadError={null}
          tenantCurrentDbInfo={currentDbInfo}
          applyNewDb={action('applyNewDb')}
        />
      </View>
    </View>
  ));

export default stories;

/**
 * A component of its own, because useInk is a hook and has to run while a component renders.
 */
const Hint = () => (
  <Text style={[styles.hint, { color: useInk() }]}>The bar comes up when a knob says so.</Text>
);

/**
 * The screen layer covers the whole page and clips what lies outside it. With box-none the layer
 * itself takes no touches, while its children still can.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  hint: { textAlign: 'center' },
  /** The bar waits below its edge. */
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
});
