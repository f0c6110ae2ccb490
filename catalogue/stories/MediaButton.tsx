import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { MediaButton } from '@/app/design/buttons/MediaButton';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';

type Props = ComponentProps<typeof MediaButton>;

const video = (press: number, videoStatus: Props['videoStatus'] = 'READY') => ({
  videoStatus,
  onPlayVideo: action(`press video ${press}`),
});
const audio = (press: number, audioStatus: Props['audioStatus'] = 'READY') => ({
  audioStatus,
  onPlayAudio: action(`press audio ${press}`),
});

const rows: Record<string, Props>[] = [
  {
    Video: video(1),
    YouTube: { ...video(2), isYouTube: true },
    'Video loading': video(3, 'LOADING'),
  },
  {
    Audio: audio(1),
    'Audio loading': audio(2, 'LOADING'),
    'Audio playing': audio(3, 'PLAYING'),
  },
  {
    'Multi media': { ...video(3), ...audio(4) },
    'Multi media YouTube': { ...video(4), ...audio(5), isYouTube: true },
    'Multi media, video loading': { ...video(5, 'LOADING'), ...audio(6) },
    'Multi media, audio loading': { ...video(6), ...audio(7, 'LOADING') },
    'Multi media, audio playing': { ...video(7), ...audio(8, 'PLAYING') },
  },
];

export const MediaButtons = () => (
  <ScrollView style={styles.column} contentContainerStyle={styles.content}>
    {rows.map(row => (
      <StoryRow key={Object.keys(row)[0]}>
        {Object.entries(row).map(([title, props]) => (
          <StorySection key={title} title={title} inline>
            <MediaButton {...props} />
          </StorySection>
        ))}
      </StoryRow>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  column: { width: '100%', backgroundColor: Colors.GREY },
  content: { paddingBottom: 20 },
});
