// What is shown under a single video: the item's content, then related videos of the streaming service.
import { useWindowDimensions, View } from 'react-native';
import type { RelatedItem } from '@/app/content/item/contentItem';
import { endsWithButton, itemPageStyles } from '@/app/content/item/itemPageStyles';
import { RelatedItems } from '@/app/content/item/related/RelatedItems';
import {
  RELATED_CONTENT_DEFAULT_TITLE,
  RelatedContentTypes,
} from '@/app/content/item/related/relatedContent';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { ItemType } from '@/app/media/kinds';
import type { UnderVideoProps } from '@/app/media/video/player/playerProps';
import { isTovikUrl } from '@/app/media/videoHosts';
import { readRecord, readText } from '@/app/storage/content/readJson';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { SupplementaryPropertyAndAction, type SupplementaryProps } from './SupplementaryPropertyAndAction';

type Props = SupplementaryProps &
  Pick<UnderVideoProps, 'itemTestID' | 'openRelatedItem' | 'saveVideoAnalyticsEvent'>;

const hasStream = ({ properties = [] }: RelatedItem) =>
  properties.some(
    ({ type, bos }) => type === ItemType.VIDEO && isTovikUrl(readText(readRecord(bos).url) ?? ''),
  );

export function SupplementaryView({
  item,
  itemTestID,
  services,
  openRelatedItem,
  saveVideoAnalyticsEvent,
}: Props) {
  const styles = useThemedStyles(itemPageStyles);
  const { width } = useWindowDimensions();
  const bottomInset = useBottomInset();
  const { parent, relatedItems = [], relatedContentType } = item;
  const relatedVideos = relatedItems.filter(hasStream);
  const hasRelated =
    relatedContentType === RelatedContentTypes.DEFAULT &&
    relatedVideos.length > 0 &&
    parent?.related_content_on !== 0;
  return (
    <View style={styles.root} testID={itemTestID}>
      <KeyboardAwareScroll
        contentContainerStyle={{ paddingBottom: bottomInset }}
        style={hasRelated && styles.behindRelated}
      >
        <View style={[hasRelated && styles.aboveRelated, endsWithButton(item) && styles.endsWithButton]}>
          <SupplementaryPropertyAndAction
            item={item}
            services={services}
            title={item.name}
            subtitle={item.subtitle}
          />
        </View>
        {hasRelated && (
          <RelatedItems
            currentItemUuid={item.uuid}
            relatedItems={relatedVideos}
            type={relatedContentType}
            title={(parent?.related_content_title || RELATED_CONTENT_DEFAULT_TITLE).toUpperCase()}
            width={width}
            open={openRelatedItem}
            audio_player={services.audio_player}
            settings={services.settings}
            analyticsSaveEvent={saveVideoAnalyticsEvent}
          />
        )}
      </KeyboardAwareScroll>
    </View>
  );
}
