// The screen of an item, or of a container that holds a single item: connects its page to the store.
import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { actionLookup } from '@/app/content/actions/actionLookup';
import type { ActionLookup } from '@/app/content/actions/actionRecord';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { playAudio } from '@/app/media/audio/audioPlayer';
import { openVideoModal } from '@/app/media/video/openVideoModal';
import { useItemVideoState } from '@/app/media/video/useItemVideoState';
import type { ItemContainerProps } from '@/app/navigation/containerProps';
import { BottomToast } from '@/app/navigation/toast/BottomToast';
import { navigationAnalytics, type Viewed } from '@/app/services/analytics/navigationAnalytics';
import { getActiveTenantPlaceholderImageUrl } from '@/app/tenant/tenant';
import type { ContentItem } from './contentItem';
import { ItemDetailView } from './ItemDetailView';
import { useItemServices } from './useItemServices';
import { useScreenTime } from './useScreenTime';
import { useShownItem } from './useShownItem';
import { WebsiteItemView } from './WebsiteItemView';

export function ItemContainer(props: ItemContainerProps) {
  const { item, tryAgain } = useShownItem(props.uuid, props.isContainerWithSingleChildItem);
  if (item.template === 'detail-webview') {
    return <WebsiteItemView item={item} settings={props.settings} noExternalLinks={props.noExternalLinks} />;
  }
  return <ItemPage container={props} item={item} onTryAgain={tryAgain} />;
}

interface PageProps {
  container: ItemContainerProps;
  item: ContentItem;
  onTryAgain(): void;
}

function ItemPage({ container, item, onTryAgain }: PageProps) {
  const { uuid, open, settings, itemTestID } = container;
  const dispatch = useAppDispatch();
  const services = useItemServices(uuid);
  const placeholderImageUrl = useAppSelector(getActiveTenantPlaceholderImageUrl);
  const videoState = useItemVideoState(item);
  const { width } = useWindowDimensions();

  // Time in a player that was opened from the item counts as time on the item.
  const isInPlayer = useRef(false);
  const enterPlayer = () => {
    isInPlayer.current = featureFlags.FIX_VIEW_ITEM_DURATION_ANALYTICS();
  };
  const lookUpAction: ActionLookup = action => record => {
    if (action?.click === 'play_audio' || action?.click === 'play_video') enterPlayer();
    actionLookup(action)(record);
  };

  return (
    <View style={flexStyles.flex1}>
      <ItemDetailView
        {...services}
        {...videoState}
        item={item}
        onTryAgain={onTryAgain}
        itemTestID={itemTestID}
        settings={settings}
        width={width}
        placeholderImageUrl={placeholderImageUrl}
        open={open}
        actionLookup={lookUpAction}
        analyticsSaveEvent={Analytics.saveEvent}
        playAudio={(itemUuid, url) => {
          enterPlayer();
          dispatch(playAudio(itemUuid, url, 'Item'));
        }}
        playVideo={(itemUuid, propertyUuid) => {
          enterPlayer();
          dispatch(openVideoModal({ uuid: itemUuid, propertyUuid }));
        }}
      />
      <BottomToast />
      <ViewTimeReporter container={container} isInPlayerRef={isInPlayer} />
    </View>
  );
}

/** A component of its own, so that a change of focus doesn't re-render the page. */
function ViewTimeReporter({
  container,
  isInPlayerRef,
}: {
  container: Viewed;
  isInPlayerRef: RefObject<boolean>;
}) {
  useFocusEffect(
    useCallback(() => {
      isInPlayerRef.current = false;
    }, [isInPlayerRef]),
  );
  useScreenTime(
    duration => void navigationAnalytics.sendViewItemDurationEvent(container, duration),
    () => isInPlayerRef.current,
  );
  return null;
}
