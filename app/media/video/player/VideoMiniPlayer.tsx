// The text and the buttons of the minimized video's row. Presses beside the buttons go through to the row.
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import type { NavigationSettings } from '@/app/design/church/bars';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { SaveVideoAnalyticsEvent } from './playerProps';
import { useVideoContext } from './VideoContext';

interface Props {
  title: string;
  subtitle?: string | null;
  onClose(): void;
  isVideoPlaying: boolean;
  setIsVideoPlaying(isVideoPlaying: boolean): void;
  saveVideoAnalyticsEvent: SaveVideoAnalyticsEvent;
  navigationSettings: NavigationSettings;
  /** For videos that can't play while minimized: the play icon is no button. */
  isStaticMode?: boolean;
  /** The play button tries again. */
  hasFailed?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The row keeps its height, however large texts are. */
const maxFontSizeMultiplier = 1.3;
const playIconSize = 40;

function useMiniPlayerColors(bars: NavigationSettings) {
  const { text, background } = useTheme().themeColors;
  return featureFlags.APP_UI_REFRESH()
    ? { color: text.primary, backgroundColor: background.card, borderColor: background.separator }
    : {
        color: bars.tabBarInactiveTintColor,
        backgroundColor: bars.tabBarBackgroundColor,
        borderColor: background.separator,
      };
}

function getFontSizes(isStaticMode: boolean) {
  const { normal, small, smaller, smallest, tiny } = Fonts.size;
  if (!isStaticMode) return { title: small, subtitle: smaller };
  if (featureFlags.YOUTUBE_VIMEO_INLINE_PLAYER_PLS()) return { title: normal, subtitle: smallest };
  return { title: small, subtitle: featureFlags.APP_UI_REFRESH() ? smallest : tiny };
}

export function VideoMiniPlayer({
  title,
  subtitle,
  isVideoPlaying,
  isStaticMode = false,
  hasFailed,
  ...props
}: Props) {
  const { duration, getProgress, videoLoaded } = useVideoContext();
  const { color, ...surface } = useMiniPlayerColors(props.navigationSettings);
  const fontSizes = getFontSizes(isStaticMode);

  const saveEvent = (event: string, Type?: string) =>
    props.saveVideoAnalyticsEvent({
      event,
      attributes: { Source: 'Mini Video Player', ...(Type && { Type }) },
      metrics: { Duration: duration, Position: duration * getProgress() },
    });

  function togglePlayback() {
    props.setIsVideoPlaying(!isVideoPlaying);
    saveEvent('VideoAction', isVideoPlaying ? 'Pause' : 'Play');
  }

  function close() {
    props.onClose();
    saveEvent('VideoAction', 'Stop');
    saveEvent('VideoPlayerClose');
  }

  const playIcon = (
    <SvgIcon
      fill={color}
      name={isVideoPlaying && !isStaticMode ? 'Pause' : 'PlayRounded'}
      width={playIconSize}
      height={playIconSize}
    />
  );

  return (
    <View style={[styles.row, props.style]}>
      <View style={[styles.surface, surface]} />
      <View style={styles.texts}>
        <Text
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          numberOfLines={2}
          style={[styles.title, { color, fontSize: fontSizes.title }]}
        >
          {title}
        </Text>
        {Boolean(subtitle) && (
          <Text
            maxFontSizeMultiplier={maxFontSizeMultiplier}
            numberOfLines={1}
            style={{ color, fontSize: fontSizes.subtitle }}
          >
            {subtitle}
          </Text>
        )}
      </View>
      {(videoLoaded || hasFailed) && !isStaticMode ? (
        <TouchableOpacity
          {...getAccessibilityAttributes(isVideoPlaying ? 'Pause video' : 'Play video', 'button')}
          onPress={togglePlayback}
          style={styles.play}
        >
          {playIcon}
        </TouchableOpacity>
      ) : (
        <View style={[styles.play, styles.untouchable]}>
          {isStaticMode ? (
            playIcon
          ) : (
            <ActivityIndicator
              accessibilityLabel="Loading"
              color={color}
              size={DeviceUtil.os === 'ios' ? 'large' : Metrics.buttonSize}
            />
          )}
        </View>
      )}
      <TouchableOpacity
        {...getAccessibilityAttributes('Close video', 'button')}
        onPress={close}
        style={styles.close}
      >
        <SvgIcon fill={color} name="CrossThin" />
      </TouchableOpacity>
    </View>
  );
}

const centered = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  surface: { ...StyleSheet.absoluteFill, borderTopWidth: StyleSheet.hairlineWidth, pointerEvents: 'none' },
  texts: { flex: 1, gap: 2, paddingLeft: 10, pointerEvents: 'none' },
  title: { fontWeight: Fonts.weight.semibold },
  play: { ...centered, width: 48, height: 48 },
  untouchable: { pointerEvents: 'none' },
  close: { ...centered, width: Metrics.buttonSize, height: Metrics.buttonSize },
});
