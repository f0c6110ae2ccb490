// Play button overlaid on an item's image, for its audio, its video or both.
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import type { MediaStatus } from '@/app/media/kinds';
import { TouchableOpacity } from '@/platform/ui/touch';
import { Indicator } from './Indicator';
import { mediaColors } from './mediaColors';
import { PlayingAnimation } from './PlayingAnimation';

interface Props {
  /** Without a status there is no such control. */
  audioStatus?: MediaStatus;
  videoStatus?: MediaStatus;
  onPlayAudio?: () => void;
  onPlayVideo?: () => void;
  isYouTube?: boolean;
  isVideoWatched?: boolean;
}

export const MediaButton = memo(function MediaButton({
  audioStatus,
  videoStatus,
  onPlayAudio,
  onPlayVideo,
  isYouTube = false,
  isVideoWatched = false,
}: Props) {
  const isPill = !!audioStatus && !!videoStatus;
  return (
    <View style={[styles.frame, isPill && styles.pill]}>
      <View style={styles.backdrop} />
      {videoStatus && (
        <Control
          name="Play video"
          status={videoStatus}
          onPress={onPlayVideo}
          isPill={isPill}
          icon={<VideoGlyph isYouTube={isYouTube} isWatched={isVideoWatched} />}
        />
      )}
      {isPill && <View style={styles.separator} />}
      {audioStatus && (
        <Control
          name={audioStatus === 'PLAYING' ? 'Pause audio' : 'Play audio'}
          status={audioStatus}
          onPress={onPlayAudio}
          isPill={isPill}
          icon={audioStatus === 'PLAYING' ? <PlayingAnimation /> : <MediaGlyph name="Headphones" />}
        />
      )}
    </View>
  );
});

interface ControlProps {
  name: string;
  status: MediaStatus;
  onPress?: () => void;
  isPill: boolean;
  icon: ReactNode;
}

function Control({ name, status, onPress, isPill, icon }: ControlProps) {
  const isLoading = status === 'LOADING';
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(name, 'button')}
      aria-busy={isLoading}
      hitSlop={isPill ? touchSlop(pill.width / 2, pillControlHeight) : undefined}
      onPress={onPress}
      style={[styles.control, isPill && styles.pillControl]}
    >
      {isLoading ? <Indicator color={mediaColors.glyph} size={isPill ? 'small' : 'large'} /> : icon}
    </TouchableOpacity>
  );
}

function VideoGlyph({ isYouTube, isWatched }: { isYouTube: boolean; isWatched: boolean }) {
  const isSmart = featureFlags.VIDEO_SMART_PLAYBACK();
  if (isYouTube) return <SvgIcon name={isSmart ? 'YouTubeLight' : 'YouTube'} width={26} height={26} />;
  if (isWatched && isSmart) {
    return <SvgIcon name="ReplayOpacity" width={48} height={48} viewBox="0 0 48 48" />;
  }
  return <MediaGlyph name="Play" />;
}

const MediaGlyph = ({ name }: { name: 'Play' | 'Headphones' }) => (
  <SvgIcon name={name} fill={mediaColors.glyph} width={23} height={23} viewBox="0 0 23 23" />
);

const pill = { width: 140, height: 44 };
const pillControlHeight = 40;

const styles = StyleSheet.create({
  frame: {
    width: 54,
    height: 54,
    borderRadius: 27,
    borderWidth: 2,
    borderColor: mediaColors.line,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pill: { ...pill, flexDirection: 'row' },
  backdrop: {
    ...StyleSheet.absoluteFill,
    borderRadius: 25,
    backgroundColor: mediaColors.backdrop,
  },
  separator: { height: 40, borderRightWidth: 1, borderRightColor: mediaColors.line },
  control: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  pillControl: { width: undefined, flex: 1, height: pillControlHeight },
});
