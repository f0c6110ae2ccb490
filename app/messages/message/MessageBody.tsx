// A plain message: its picture, action bar, texts and deep-link button.
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatTime } from '@/app/content/formatTime';
import { ItemActionBar } from '@/app/content/item/actionBar/ItemActionBar';
import type { ActionServices } from '@/app/content/item/properties/propertyProps';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { getColorSetting, getPrimaryColor } from '@/app/design/church/colors';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getCustomFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts, type FontWeight } from '@/app/design/tokens/fonts';
import * as Images from '@/app/images/images';
import type { AudioPlayerState } from '@/app/media/audio/audioPlayer';
import type { VideosState } from '@/app/media/video/videos';
import { DeepLinkSource, DeepLinkState } from '@/app/navigation/names';
import type { MessageAction } from '@/app/storage/userData/MessageActionDao';
import type { Message } from '@/app/storage/userData/message';
import { useAtPresent } from '@/platform/appState/useAtPresent';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { findLink, getBarActions, type MessageLink } from './messageActions';

export interface MessageBodyProps
  extends ActionServices,
    Partial<Pick<Message, 'title' | 'subtitle' | 'body' | 'image_url' | 'scheduled_at'>> {
  uuid: string;
  actions: MessageAction[];
  modal?: boolean;
  audio_player: AudioPlayerState;
  videos: Pick<VideosState, 'itemUuid' | 'isMiniPlayer'>;
  setMiniPlayer(isMiniPlayer: boolean): void;
  navigateToDeepLink?(containerUuid: string, itemUuid?: string): void;
}

const isLegacy = !featureFlags.DARK_MODE();
const pictureRatio = 9 / 16;

function followLink({ container, item }: MessageLink, props: MessageBodyProps) {
  const { uuid, modal, videos, analyticsSaveEvent, setMiniPlayer, navigateToDeepLink } = props;
  if (!navigateToDeepLink) return;
  const Source = modal ? DeepLinkSource.PUSH : DeepLinkSource.MESSAGE_SCREEN;
  analyticsSaveEvent({
    event: 'DeepLink',
    attributes: { UUID: uuid, Source, State: DeepLinkState.FOREGROUND },
  });
  // A full-size video would cover the link's target.
  if (!isLegacy && featureFlags.VIDEO_PLAYER() && videos.itemUuid && !videos.isMiniPlayer) {
    setMiniPlayer(true);
    analyticsSaveEvent({
      event: 'VideoPlayerMinimise',
      attributes: { UUID: videos.itemUuid, Source: DeepLinkSource.MESSAGE_SCREEN },
    });
  }
  navigateToDeepLink(container, item);
}

export function MessageBody(props: MessageBodyProps) {
  const { title, subtitle, body, image_url, scheduled_at, actions, settings } = props;
  const styles = useThemedStyles(createStyles);
  const { background, primary } = useTheme().themeColors;
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [openedAt] = useState(() => new Date().toISOString());

  const sentAt = useAtPresent(() => formatTime({ start_time: scheduled_at || openedAt }).replace('\n', ', '));
  const link = findLink(actions);
  const legacyBackground = getColorSetting(settings, 'ui.background.color') ?? Colors.GREY_LIGHT_500;
  const font = (weight: FontWeight) => getCustomFontStyleForWeight(settings, weight);

  const actionBar = (
    <ItemActionBar
      actions={getBarActions(actions)}
      open={props.open}
      settings={settings}
      dispatch={props.dispatch}
      audio_player={props.audio_player}
      actionLookup={props.actionLookup}
      analyticsSaveEvent={props.analyticsSaveEvent}
      navigateToGivingLink={props.navigateToGivingLink}
      buttonBackgroundColor={roleOr(background.card, legacyBackground)}
      showBottomBorder={!isLegacy}
      useShadow={isLegacy}
    />
  );

  return (
    <View style={styles.area} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView style={{ backgroundColor: roleOr(background.default, legacyBackground) }}>
        {!!image_url && (
          <>
            <CachedPicture
              source={{ uri: image_url }}
              placeholder={Images.placeholder_lmw}
              style={{ width, height: Math.floor(width * pictureRatio) }}
              testID="message-image"
            />
            {actionBar}
          </>
        )}
        <View style={styles.heading}>
          {!!sentAt && <Text style={[styles.sent, font(Fonts.weight.semibold)]}>Message sent: {sentAt}</Text>}
          {!!title && (
            <Text accessibilityRole="header" style={[styles.title, font(Fonts.weight.light)]}>
              {title}
            </Text>
          )}
          {!!subtitle && <Text style={[styles.subtitle, font(Fonts.weight.semibold)]}>{subtitle}</Text>}
        </View>
        {!image_url && getBarActions(actions).length > 0 && <View style={styles.innerBar}>{actionBar}</View>}
        <View style={styles.content}>
          <Text style={[styles.body, font(Fonts.weight.regular)]}>{body}</Text>
          {link && (
            <ActionButton
              label={link.label}
              backgroundColor={roleOr(primary.background, getPrimaryColor(settings))}
              onPress={() => followLink(link, props)}
            />
          )}
        </View>
      </ScrollView>
      {/* Keeps the scroll view from taking the swipe that goes back. */}
      <View style={styles.edge} />
    </View>
  );
}

const inset = 20;

function createStyles({ themeColors: { text } }: Theme) {
  const color = text.primary;
  const softColor = text.secondary;
  return StyleSheet.create({
    area: { flex: 1 },
    heading: { gap: 8, padding: inset, paddingBottom: 16 },
    sent: { color: text.tertiary, fontSize: Fonts.size.small },
    title: { color, fontSize: Fonts.size.ultraLargest },
    subtitle: { color, fontSize: Fonts.size.largePlus, lineHeight: 27 },
    innerBar: { marginBottom: 16 },
    content: { paddingHorizontal: inset, paddingBottom: 2 * inset },
    body: { color: softColor, fontSize: Fonts.size.large, lineHeight: 27 },
    edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 30 },
  });
}
