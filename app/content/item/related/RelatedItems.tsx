// The related items below an item, in the form that suits their kind: mini cards, audio rows or event rows.
import { useRef } from 'react';
import { View } from 'react-native';
import { formatEventDay, formatEventSubtitle } from '@/app/content/eventText';
import type { RelatedItem } from '@/app/content/item/contentItem';
import type { AnalyticsEvent } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { featureFlags } from '@/app/core/config/flags';
import { getPrimaryColor } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { defaultTheme, type Theme } from '@/app/design/theme/theme';
import { stylesFor, useTheme } from '@/app/design/theme/useTheme';
import { carouselStyles, getStripLayout } from '@/app/lists/cards/carouselStyles';
import { MiniCard } from '@/app/lists/cards/MiniCard';
import { AudioListItem } from '@/app/lists/rows/AudioListItem';
import { EventListItem } from '@/app/lists/rows/EventListItem';
import { type AudioPlayerState, getAudioStatus } from '@/app/media/audio/audioPlayer';
import { MediaStatus } from '@/app/media/kinds';
import { getEventTimeframe } from '@/app/media/properties';
import type { ItemProperty } from '@/app/storage/content/rows';
import { SnapStrip } from '@/platform/ui/snapStrip';
import { Text } from '@/platform/ui/text';
import { type RelatedContentType, RelatedContentTypes } from './relatedContent';

export interface RelatedItemsProps {
  relatedItems: RelatedItem[];
  type?: RelatedContentType | null;
  title: string;
  /** The item that they are shown below. */
  currentItemUuid?: string;
  width: number;
  open(relatedItem: RelatedItem): void;
  analyticsSaveEvent(event: AnalyticsEvent): void;
  audio_player: AudioPlayerState;
  settings: Settings;
}

interface VariantProps extends RelatedItemsProps {
  theme: Theme;
  getStatus(property: ItemProperty): MediaStatus | null | undefined;
}

interface ListProps extends VariantProps {
  onPress(relatedItem: RelatedItem): void;
}

const ThemedRelatedItems = (props: RelatedItemsProps) => (
  <TitledList
    {...props}
    theme={useTheme()}
    getStatus={({ item, uuid }) => getAudioStatus(props, item, uuid)}
  />
);

/** Its title keeps the light theme's color, and all audio of an item shares one status. */
export const RelatedItemsLegacy = (props: RelatedItemsProps) => (
  <TitledList
    {...props}
    theme={defaultTheme}
    getStatus={({ item }) => props.audio_player.playingStatuses[item]}
  />
);

export const RelatedItems = featureFlags.DARK_MODE() ? ThemedRelatedItems : RelatedItemsLegacy;

function TitledList(props: VariantProps) {
  const { type, title, theme, open, analyticsSaveEvent } = props;
  const styles = stylesFor(carouselStyles, theme);
  const List =
    type === RelatedContentTypes.AUDIO
      ? AudioRows
      : type === RelatedContentTypes.EVENT
        ? EventRows
        : CardStrip;
  const onPress = (relatedItem: RelatedItem) => {
    analyticsSaveEvent({
      event: AnalyticsEventNames.RelatedContentPress,
      attributes: { UUID: relatedItem.uuid },
    });
    open(relatedItem);
  };
  return (
    <View style={styles.container}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <List {...props} onPress={onPress} />
    </View>
  );
}

/** "01:02:05". */
const formatClockTime = (seconds?: number) =>
  seconds && Number.isFinite(seconds) ? new Date(seconds * 1000).toISOString().slice(11, 19) : null;

function AudioRows({ relatedItems, currentItemUuid, audio_player, settings, getStatus, onPress }: ListProps) {
  const { currentUuid, nowPlaying } = audio_player;
  return relatedItems.map((related, index) => {
    const { uuid, name, properties } = related;
    const isLoaded = properties.some(({ item }) => item === currentUuid);
    return (
      <AudioListItem
        key={uuid}
        uuid={uuid}
        title={name}
        duration={isLoaded ? formatClockTime(nowPlaying?.duration) : null}
        playing={properties.some(property => getStatus(property) === MediaStatus.PLAYING)}
        first={index === 0}
        disable={uuid === currentItemUuid}
        settings={settings}
        onPress={() => onPress(related)}
      />
    );
  });
}

function EventRows({ relatedItems, settings, onPress }: ListProps) {
  return relatedItems.map((related, index) => {
    const { uuid, name, properties } = related;
    const timeframe: Timeframe | null = getEventTimeframe(properties);
    const subtitle = formatEventSubtitle(timeframe?.start_time, timeframe?.all_day);
    return (
      <EventListItem
        key={uuid}
        uuid={uuid}
        name={name}
        subtitle={subtitle}
        timeframe={subtitle ? timeframe : null}
        last={index === relatedItems.length - 1}
        settings={settings}
        // A label replaces the row's texts for screen readers, so it repeats them.
        accessibilityLabel={['View event', name, formatEventDay(timeframe), subtitle]
          .filter(Boolean)
          .join(', ')}
        testID={`related-event-${uuid}`}
        onPress={() => onPress(related)}
      />
    );
  });
}

function CardStrip({
  relatedItems,
  currentItemUuid,
  width,
  settings,
  analyticsSaveEvent,
  onPress,
}: ListProps) {
  const { slideWidth, slideMargin, padding, snapInterval } = getStripLayout(width);
  const hasScrolled = useRef(false);
  const reportFirstScroll = () => {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    analyticsSaveEvent({
      event: AnalyticsEventNames.RelatedContentScroll,
      attributes: { UUID: currentItemUuid },
    });
  };
  return (
    <SnapStrip
      data={relatedItems}
      keyExtractor={({ uuid }) => uuid}
      onScroll={reportFirstScroll}
      paddingStart={padding}
      paddingEnd={padding}
      renderItem={({ item }) => (
        <View style={{ width: slideWidth, marginRight: slideMargin }}>
          <MiniCard
            uuid={item.uuid}
            title={item.name}
            subtitle={item.subtitle}
            image={item.image}
            imageBackgroundColor={getPrimaryColor(settings)}
            width={slideWidth}
            onPress={() => onPress(item)}
          />
        </View>
      )}
      snapInterval={snapInterval}
      testID="relatedItemsStrip"
    />
  );
}
