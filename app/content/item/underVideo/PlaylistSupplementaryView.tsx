// What is shown under a playlist's video: the entry's title, the item's content, then all entries.
import { useWindowDimensions, View } from 'react-native';
import { itemPageStyles } from '@/app/content/item/itemPageStyles';
import { IN_THIS_PLAYLIST } from '@/app/content/item/related/relatedContent';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { PlaylistCarousel, type PlaylistCarouselProps } from '@/app/media/video/player/PlaylistCarousel';
import type { CurrentVideo, UnderVideoProps } from '@/app/media/video/player/playerProps';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { SupplementaryPropertyAndAction, type SupplementaryProps } from './SupplementaryPropertyAndAction';

interface Props
  extends SupplementaryProps,
    Pick<PlaylistCarouselProps, 'queryVideoState'>,
    Pick<
      UnderVideoProps,
      'itemTestID' | 'currentItem' | 'openPlaylistRelatedItem' | 'saveVideoAnalyticsEvent'
    > {
  tovikPlaylistItems: CurrentVideo[];
}

export function PlaylistSupplementaryView(props: Props) {
  const { item, itemTestID, services, currentItem, tovikPlaylistItems } = props;
  const styles = useThemedStyles(itemPageStyles);
  const { width } = useWindowDimensions();
  const bottomInset = useBottomInset();
  return (
    <View style={styles.root} testID={itemTestID}>
      <KeyboardAwareScroll
        contentContainerStyle={{ paddingBottom: bottomInset }}
        style={styles.behindRelated}
      >
        <View style={styles.aboveRelated}>
          <SupplementaryPropertyAndAction
            item={item}
            services={services}
            title={currentItem.name}
            subtitle={currentItem.description}
          />
        </View>
        <PlaylistCarousel
          title={IN_THIS_PLAYLIST.toUpperCase()}
          relatedItems={tovikPlaylistItems}
          activeItemIndex={tovikPlaylistItems.indexOf(currentItem)}
          width={width}
          queryVideoState={props.queryVideoState}
          open={props.openPlaylistRelatedItem}
          saveVideoAnalyticsEvent={props.saveVideoAnalyticsEvent}
        />
      </KeyboardAwareScroll>
    </View>
  );
}
