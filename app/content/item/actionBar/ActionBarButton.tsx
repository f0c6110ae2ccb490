// One button of the action bar: an icon above a short label.
import { StyleSheet, View } from 'react-native';
import { takeAction } from '@/app/content/actions/takeAction';
import { readItemAction, toActionRecord } from '@/app/content/item/properties/propertyData';
import type { ActionServices } from '@/app/content/item/properties/propertyProps';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { Icon } from '@/app/design/icons/Icon';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getCustomFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { type AudioPlayerState, getAudioStatus } from '@/app/media/audio/audioPlayer';
import { ItemType, MediaStatus } from '@/app/media/kinds';
import { isPropertyYouTube } from '@/app/media/mediaLinks';
import { isTovikIcon } from '@/app/media/videoHosts';
import { readRecord, readText } from '@/app/storage/content/readJson';
import { Text } from '@/platform/ui/text';
import { TouchableHighlight } from '@/platform/ui/touch';

/** An item's property, which has `item` and `header`, or a message's action, which has `message` and `label`. */
export interface BarAction {
  uuid: string;
  type: string | null;
  icon: string | null;
  bos: string | null;
  actions: string | null;
  item?: string;
  header?: string | null;
  message?: string;
  label?: string | null;
}

export interface SharedButtonProps extends ActionServices {
  audio_player: AudioPlayerState;
  playVideo?(itemUuid: string, propertyUuid: string): void;
  /** The color of the icon and the label. */
  color?: string;
  buttonBackgroundColor?: string;
}

type Props = BarAction & SharedButtonProps;

export const iconSize = 29;

function press(props: Props) {
  const { type, item, uuid, playVideo, navigateToGivingLink } = props;
  const fields = readRecord(props.bos);
  const header = readText(fields.header) ?? props.header;
  const record = toActionRecord({ ...props, fields, header, actions: readItemAction(props.actions) });
  const givingLink = type === ItemType.GIVE && readText(fields.giving_link);

  if (givingLink) {
    takeAction(record, 'Action Bar', () => navigateToGivingLink(givingLink));
  } else if (type === ItemType.VIDEO && featureFlags.YOUTUBE_MITIGATIONS() && playVideo && item) {
    takeAction(record, 'Action Bar', () => playVideo(item, uuid));
  } else {
    takeAction(record, 'Action Bar');
  }
}

export function ActionBarButton(props: Props) {
  const { type, item, uuid, icon, bos, header = null, label, audio_player, settings } = props;
  const { themeColors, isDarkMode } = useTheme();
  const limitLines = useLineLimit();
  const color = props.color ?? themeColors.text.secondary;
  const backgroundColor = props.buttonBackgroundColor ?? themeColors.background.card;

  const isYouTube = isPropertyYouTube({ bos, header, icon });
  const caption = isYouTube ? 'Watch' : header || label || '';
  const status =
    type === ItemType.AUDIO && item
      ? getAudioStatus({ audio_player }, item, uuid, readText(readRecord(bos).url))
      : null;
  const isLoading = status === MediaStatus.LOADING;
  const isPlaying = status === MediaStatus.PLAYING;

  function renderIcon() {
    const size = { width: iconSize, height: iconSize };
    if (isLoading) return <LoadingView size="small" color={color} />;
    if (isYouTube) return <SvgIcon name={isDarkMode ? 'YouTube' : 'YouTubeLight'} {...size} />;
    if (featureFlags.DARK_MODE() && isTovikIcon(icon)) return <SvgIcon name="Tovik" fill={color} {...size} />;
    return <Icon name={isPlaying ? 'pause-1' : (icon ?? '')} style={{ color }} />;
  }

  // A button without a caption still needs a name for screen readers.
  const name = caption || type?.replaceAll('_', ' ') || 'Open';
  return (
    <View style={[styles.slot, { backgroundColor }]}>
      <TouchableHighlight
        {...getAccessibilityAttributes(isPlaying ? `${name}, pause` : name, 'button')}
        aria-busy={isLoading}
        disabled={isLoading}
        onPress={() => press(props)}
        underlayColor={isDarkMode ? Colors.WHITE_ALPHA_20 : Colors.BLACK_ALPHA_20}
        style={styles.button}
      >
        <View style={styles.content}>
          <View style={styles.icon}>{renderIcon()}</View>
          <Text
            numberOfLines={limitLines(1)}
            maxFontSizeMultiplier={1.2}
            style={[styles.caption, getCustomFontStyleForWeight(settings, Fonts.weight.bold), { color }]}
          >
            {caption.toUpperCase()}
          </Text>
        </View>
      </TouchableHighlight>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { flex: 1 },
  button: { flexGrow: 1, justifyContent: 'center', paddingVertical: 6, paddingHorizontal: 2 },
  content: { alignItems: 'center', gap: 3 },
  icon: { width: iconSize, height: iconSize, alignItems: 'center', justifyContent: 'center' },
  caption: {
    alignSelf: 'stretch',
    textAlign: 'center',
    fontSize: featureFlags.APP_UI_REFRESH() ? Fonts.size.smallest : Fonts.size.tiny,
  },
});
