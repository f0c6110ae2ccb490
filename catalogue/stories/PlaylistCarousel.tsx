/*
 * Shows a video playlist that can be operated: opening an entry makes it the active one. The
 * entries and their stored progress are fixed, and the active index is the only state.
 */
import { useState } from 'react';
import { Metrics } from '@/app/design/tokens/metrics';
import { PlaylistCarousel } from '@/app/media/video/player/PlaylistCarousel';
import type { CurrentVideo } from '@/app/media/video/player/playerProps';
import type { SmartPlaybackState } from '@/app/media/video/smartPlayback';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';

/**
 * The picture's name also fills streamingUrl, where it serves as a plain key and not as an
 * address.
 */
const entries: CurrentVideo[] = [
  ['merrin-light', 'Will Your Anchor Hold'],
  ['bread-and-cup', 'Let Us Break Bread Together'],
  ['harbour-morning', 'The Day Thou Gavest'],
].map(([picture, name]) => ({
  name,
  thumbnail: pictureUrl(`lighthouse/${picture}/sqr.jpg`),
  streamingUrl: picture,
}));

/**
 * Matches the second entry's streamingUrl, at 95 of 240, about 40 percent. Lookups for the other
 * two give undefined.
 */
const stored: SmartPlaybackState = { 'bread-and-cup': { duration: 240, progress: 95 } };

function Playlist() {
  // The indexOf call compares by identity, so open must receive one of the objects in entries; a
  // copy would give -1.
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <PlaylistCarousel
      title="IN THIS PLAYLIST"
      relatedItems={entries}
      activeItemIndex={activeIndex}
      width={Metrics.fullWidth}
      open={entry => setActiveIndex(entries.indexOf(entry))}
      queryVideoState={key => stored[key]}
      saveVideoAnalyticsEvent={action('analytics save event')}
    />
  );
}

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Video/Playlist').add('Default', () => <Playlist />);
export default stories;
