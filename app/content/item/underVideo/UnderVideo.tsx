// The item's content under the in-tab video: connects the two supplementary views to the store.
import { actionLookup } from '@/app/content/actions/actionLookup';
import { useItemServices } from '@/app/content/item/useItemServices';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { openVideoModal } from '@/app/media/video/openVideoModal';
import type { UnderVideoProps } from '@/app/media/video/player/playerProps';
import { PlaylistSupplementaryView } from './PlaylistSupplementaryView';
import { SupplementaryView } from './SupplementaryView';

export function UnderVideo(props: UnderVideoProps) {
  const { item, itemTestID, currentItem, tovikPlaylistItems, saveVideoAnalyticsEvent } = props;
  const itemServices = useItemServices(item.uuid);
  const settings = useAppSelector(getSettings);
  const storedPositions = useAppSelector(state => (tovikPlaylistItems ? state.smart_playback : null));
  const services = {
    ...itemServices,
    settings,
    actionLookup,
    open: props.open,
    analyticsSaveEvent: props.analyticsSaveEvent,
    playVideo: (uuid?: string, propertyUuid?: string) =>
      itemServices.dispatch(openVideoModal({ uuid, propertyUuid })),
  };
  const shared = { item, itemTestID, services, saveVideoAnalyticsEvent };
  return tovikPlaylistItems ? (
    <PlaylistSupplementaryView
      {...shared}
      currentItem={currentItem}
      queryVideoState={key => storedPositions?.[key]}
      tovikPlaylistItems={tovikPlaylistItems}
      openPlaylistRelatedItem={props.openPlaylistRelatedItem}
    />
  ) : (
    <SupplementaryView {...shared} key={item.uuid} openRelatedItem={props.openRelatedItem} />
  );
}
