// A container's video, inside the tab, with a control bar of its own.
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getPrimaryColor } from '@/app/design/church/colors';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { PlaybackError } from '@/app/media/video/PlaybackError';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { TouchableOpacity } from '@/platform/ui/touch';
import { Video } from '@/platform/ui/video';
import type { VideoHandle } from '@/platform/ui/video/types';
import { PlaybackBar } from './PlaybackBar';

interface Props extends Pick<ContainerProps, 'url' | 'settings'> {
  isPaused: boolean;
  setIsPaused(isPaused: boolean): void;
}

export function VideoPlaybackView({ url, settings, isPaused, setIsPaused }: Props) {
  const { isDarkMode } = useTheme();
  const player = useRef<VideoHandle>(null);
  const [uri] = useState(url);
  const [hasFailed, setHasFailed] = useState(false);
  const [duration, setDuration] = useState<number>();
  const [currentTime, setCurrentTime] = useState(0);

  const togglePaused = () => setIsPaused(!isPaused);

  function seek(seconds: number) {
    setCurrentTime(seconds);
    player.current?.seek(seconds);
  }

  function retry() {
    setHasFailed(false);
    setDuration(undefined);
    setIsPaused(false);
  }

  if (!uri || hasFailed) return <PlaybackError onRetry={uri ? retry : undefined} style={styles.screen} />;

  return (
    <View style={styles.screen}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isPaused ? 'Play video' : 'Pause video'}
        activeOpacity={1}
        onPress={togglePaused}
        style={styles.picture}
      >
        <Video
          ref={player}
          testID="container-video"
          source={{ uri }}
          paused={isPaused}
          style={StyleSheet.absoluteFill}
          onLoad={load => {
            setDuration(load.duration);
            // After "Try again", the video goes on where it broke off.
            if (currentTime > 0 && load.duration > 0) seek(currentTime);
          }}
          onProgress={progress => setCurrentTime(progress.currentTime)}
          onPlaybackRateChange={({ playbackRate }) => setIsPaused(playbackRate === 0)}
          onEnd={() => {
            setIsPaused(true);
            seek(0);
          }}
          onError={error => {
            console.warn("The container's video couldn't be played", error);
            setHasFailed(true);
          }}
        />
      </TouchableOpacity>
      <PlaybackBar
        color={getPrimaryColor(settings, isDarkMode) || Colors.GREY_LIGHT_300}
        isPaused={isPaused}
        duration={duration}
        currentTime={currentTime}
        onTogglePaused={togglePaused}
        onSeek={seek}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.BLACK },
  picture: { flex: 1 },
});
