/*
 * Shows the sheet that opens a web page or document below a video, here with a PDF while the
 * device is offline. A still thumbnail takes the place of the player. The sheet is controlled by
 * its `url`: closing it sets that to null, and nothing in the story sets it again, so it has to be
 * mounted anew to be seen once more.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { VideoThumbnailOverlay } from '@/app/media/video/player/VideoThumbnailOverlay';
import { WebViewSheet } from '@/app/media/video/player/WebViewSheet';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { videoThumb } from '@/catalogue/fixtures/items';
import { settings } from '@/catalogue/fixtures/settings';

/**
 * Passed to both the thumbnail and the sheet, which must agree on it for the sheet to line up with
 * the lower edge of the video.
 */
const videoHeight = 210;

function OfflinePdf() {
  const { width, height } = useWindowDimensions();
  const [url, setUrl] = useState<string | null>('https://lighthouse.example/form.pdf');
  return (
    <View style={flexStyles.flex1}>
      <VideoThumbnailOverlay
        width={width}
        height={videoHeight}
        thumbnail={{ uri: videoThumb }}
        onMinimize={action('minimize')}
      />
      <WebViewSheet
        url={url}
        isOnline={false}
        onCloseWebview={() => setUrl(null)}
        safeAreaInsets={{ top: 0, bottom: 0, left: 0, right: 0 }}
        screenHeight={height}
        settings={settings}
        videoHeight={videoHeight}
      />
    </View>
  );
}

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Video/Sheet').add('PDF, offline', () => <OfflinePdf />);
export default stories;
