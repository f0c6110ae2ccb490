// An item's page: header, action bar, property rows and related items in one scroll view.
import { useWindowDimensions, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { ListErrorState, ListLoadingState } from '@/app/lists/ListStates';
import type { ItemVideoState } from '@/app/media/video/useItemVideoState';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { ItemActionBar } from './actionBar/ItemActionBar';
import type { ContentItem } from './contentItem';
import { ItemHeader } from './headers/ItemHeader';
import { endsWithButton, itemPageStyles } from './itemPageStyles';
import { ItemPropertyList, type PropertyListServices } from './properties/ItemPropertyList';
import { RelatedItems } from './related/RelatedItems';
import { RELATED_CONTENT_DEFAULT_TITLE } from './related/relatedContent';

export interface ItemDetailViewProps extends PropertyListServices, Partial<ItemVideoState> {
  item: ContentItem;
  onTryAgain(): void;
  itemTestID?: string | null;
  placeholderImageUrl: string;
  playAudio(itemUuid?: string, audioUrl?: string | null): void;
  /** The page's width; the window's by default. */
  width?: number;
}

/** The page of an app without dark mode doesn't show how far a video was watched. */
const hasResumeData = featureFlags.DARK_MODE();

export function ItemDetailView({ onTryAgain, itemTestID, ...props }: ItemDetailViewProps) {
  const styles = useThemedStyles(itemPageStyles);
  const { fetched, isFetchFailed } = props.item;
  return (
    <View style={styles.root} testID={itemTestID ?? undefined}>
      {fetched ? (
        <LoadedPage {...props} />
      ) : isFetchFailed ? (
        <ListErrorState message="This page couldn't be loaded." onTryAgain={onTryAgain} />
      ) : (
        <ListLoadingState />
      )}
    </View>
  );
}

function LoadedPage({
  item,
  width,
  placeholderImageUrl,
  playAudio,
  videoDuration,
  videoPastProgress,
  isVideoWatched,
  isVideoPlaying,
  ...services
}: Omit<ItemDetailViewProps, 'onTryAgain' | 'itemTestID'>) {
  const styles = useThemedStyles(itemPageStyles);
  const { text } = useTheme().themeColors;
  const bottomInset = useBottomInset();
  const window = useWindowDimensions();
  const { open, audio_player, settings, analyticsSaveEvent, playVideo } = services;
  const { properties = [], relatedItems = [], parent } = item;
  const hasRelated = relatedItems.length > 0 && parent?.related_content_on !== 0;

  return (
    <KeyboardAwareScroll
      style={hasRelated && styles.behindRelated}
      contentContainerStyle={{ paddingBottom: bottomInset }}
    >
      <View style={[hasRelated && styles.aboveRelated, endsWithButton(item) && styles.endsWithButton]}>
        <ItemHeader
          item={item}
          settings={settings}
          placeholderImageUrl={placeholderImageUrl}
          audio_player={audio_player}
          playAudio={playAudio}
          playVideo={playVideo}
          {...(hasResumeData && { videoDuration, videoPastProgress, isVideoWatched, isVideoPlaying })}
        />
        <ItemActionBar {...services} actions={item.actions} color={text.secondary} showBottomBorder />
        <ItemPropertyList {...services} properties={properties} />
      </View>
      {hasRelated && (
        <RelatedItems
          currentItemUuid={item.uuid}
          relatedItems={relatedItems}
          type={item.relatedContentType}
          title={(parent?.related_content_title || RELATED_CONTENT_DEFAULT_TITLE).toUpperCase()}
          width={width ?? window.width}
          open={open}
          audio_player={audio_player}
          settings={settings}
          analyticsSaveEvent={analyticsSaveEvent}
        />
      )}
    </KeyboardAwareScroll>
  );
}
