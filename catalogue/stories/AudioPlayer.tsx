// Stories of the full-screen audio player and the mini player.
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import {
  AudioMiniPlayerView,
  type AudioMiniPlayerViewProps,
} from '@/app/media/audio/miniPlayer/AudioMiniPlayerView';
import { AudioPlayerView, type AudioPlayerViewProps } from '@/app/media/audio/player/AudioPlayerView';
import { action } from '@/catalogue/engine/action';
import { number, select, text } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { fakeData } from '@/catalogue/mock-graphql/fakeData';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { Drawing } from '@/platform/ui/drawing';
import { TouchableOpacity } from '@/platform/ui/touch';

/**
 * Two paragraphs run together with a space, used as an overlong title and subtitle in both
 * players.
 */
const longText = fakeData.paragraphs(2).join(' ');

/**
 * Labels offered by the artwork knob. Placeholder maps to null, the same value that the 'Artwork
 * placeholder' story passes outright.
 */
const artworks = {
  'Boat shed': pictureUrl('lighthouse/boat-shed/sqr.jpg'),
  'Room at the Table': pictureUrl('lighthouse/series-room-at-the-table/sqr.jpg'),
  Placeholder: null,
};
/**
 * Without as const the values would widen to string and lose the three literal states that
 * playbackState is fed with.
 */
const playbackStates = { Playing: 'playing', Paused: 'paused', Loading: 'loading' } as const;
/**
 * The key null is the text shown as a label, whereas its value is the real null that the 'Download
 * null' story also passes.
 */
const downloadStates = {
  NotDownloaded: 'notDownloaded',
  Downloading: 'downloading',
  Downloaded: 'downloaded',
  null: null,
} as const;
const secondaryColors = {
  Black80: Colors.BLACK_ALPHA_80,
  Black50: Colors.BLACK_ALPHA_50,
  Black30: Colors.BLACK_ALPHA_30,
  White80: Colors.WHITE_ALPHA_80,
  White50: Colors.WHITE_ALPHA_50,
  White30: Colors.WHITE_ALPHA_30,
};

/**
 * A function instead of a constant, so that the knobs are read anew each time a story function
 * runs. Both players spread the result, which gives them the same knob names and starting values.
 * The position knob runs from 0 to 100, the same top as the default duration of 100; its Undefined
 * option covers a track whose length is not known.
 */
const readSharedProps = () => ({
  playbackState: select('playbackState', playbackStates, 'playing'),
  title: text('title', 'Christ in our daily lives'),
  subtitle: text('subtitle', 'Guest speaker: Nora Comeau'),
  position: number('position', 42, { min: 0, max: 100, step: 1 }),
  duration: select('duration', { '100 Seconds': 100, Undefined: undefined }, 100),
  onPlay: action('onPlay'),
  onPause: action('onPause'),
  onRewind: action('onRewind'),
  onClose: action('onClose'),
});

/**
 * Touchable drawing that both route buttons are made of. The icon carries no text, so label is
 * what a screen reader has to announce.
 */
const FakeRouteButton = ({
  label,
  outline,
  onPress,
}: {
  label: string;
  /**
   * SVG path data in the coordinates of the 24 by 25 view box. It is stroked and not filled, so
   * open arcs stay lines.
   */
  outline: string;
  onPress(): void;
}) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.routeButton}
    onPress={onPress}
  >
    <Drawing
      width={24}
      height={24}
      viewBox="0 0 24 25"
      shapes={[
        {
          type: 'path',
          d: outline,
          fill: 'none',
          stroke: Colors.WHITE,
          strokeWidth: 1.8,
          strokeLinecap: 'round',
        },
      ]}
    />
  </TouchableOpacity>
);

const FakeAirplayButton = () => (
  <FakeRouteButton
    label="AirPlay"
    outline="M5 18a9.5 9.5 0 1 1 14 0M7.8 15a5.5 5.5 0 1 1 8.4 0M10.6 12.4a1.8 1.8 0 1 1 2.8 0M12 16l4 5H8z"
    onPress={action('onAirplayButton')}
  />
);

const FakeGoogleCastButton = () => (
  <FakeRouteButton
    label="Cast"
    outline="M2 8V5h20v15h-8M2 11a9 9 0 0 1 9 9M2 15a5 5 0 0 1 5 5M2 19a1 1 0 0 1 1 1"
    onPress={action('onGoogleCastButton')}
  />
);

/**
 * Passed as a render prop where a route button is to be absent: the prop remains a function, and
 * React draws nothing for null.
 */
const renderNothing = () => null;
/**
 * The shorthand keys turn the component's name into the label of its option, so renaming the
 * component renames the option too.
 */
const airplayButtons = { FakeAirplayButton, NoAirplayButton: renderNothing };
const castButtons = { FakeGoogleCastButton, NoGoogleCastButton: renderNothing };

/**
 * Builds the full player from the knobs and then lets changes override them, because it is spread
 * last. With player({ playbackState: 'paused' }) the knob still starts at 'playing', but 'paused'
 * reaches the view, while the other props keep following their knobs. With the spread moved to the
 * top, the knob values would win and the named stories would look like Default.
 */
const player = (changes: Partial<AudioPlayerViewProps>) => (
  <AudioPlayerView
    artwork={select('artwork', artworks, artworks['Room at the Table'])}
    {...readSharedProps()}
    downloadState={select('downloadState', downloadStates, 'notDownloaded')}
    playbackRate={select('playbackRate', { 1: 1, 2: 2, 1.5: 1.5, 0.5: 0.5, null: null }, 1)}
    renderAirplayButton={select('renderAirplayButton', airplayButtons, FakeAirplayButton)}
    renderGoogleCastButton={select('renderGoogleCastButton', castButtons, FakeGoogleCastButton)}
    onForward={action('onForward')}
    onDownload={action('onDownload')}
    onChangePosition={action('onChangePosition')}
    onChangeRate={action('onChangeRate')}
    onPressDownloaded={action('onPressDownloaded')}
    {...changes}
  />
);

/**
 * Follows the same order as player: knobs first, the story's changes last. The wrapper fills the
 * available height and centers the bar vertically.
 */
const miniPlayer = (changes: Partial<AudioMiniPlayerViewProps>) => (
  <View style={styles.centered}>
    <AudioMiniPlayerView
      primaryColor={select(
        'primaryColor',
        { Red: Colors.RED, Green: CustomColors.TENANT_GREEN, Blue: Colors.BLUE },
        Colors.RED,
      )}
      secondaryColor={select('secondaryColor', secondaryColors, Colors.BLACK_ALPHA_80)}
      backgroundColor={select('backgroundColor', { White: Colors.WHITE, Black: Colors.BLACK }, Colors.WHITE)}
      {...readSharedProps()}
      isTabHidden={false}
      onPress={action('onPress')}
      {...changes}
    />
  </View>
);

/**
 * Registration hands over closures and builds no element yet; the knobs are read when a story
 * function runs.
 */
const stories: StoryFunction = storiesOf => {
  storiesOf('Screens|Audio Player')
    .add('Default', () => player({}))
    .add('Playback Paused', () => player({ playbackState: 'paused' }))
    .add('Playback loading', () => player({ playbackState: 'loading' }))
    .add('Download downloading', () => player({ downloadState: 'downloading' }))
    .add('Download downloaded', () => player({ downloadState: 'downloaded' }))
    .add('Download null', () => player({ downloadState: null }))
    .add('Playback Rate 2x', () => player({ playbackRate: 2 }))
    .add('Title long', () => player({ title: longText }))
    .add('Subtitle long', () => player({ subtitle: longText }))
    .add('Artwork placeholder', () => player({ artwork: null }))
    .add('No airplay button', () => player({ renderAirplayButton: renderNothing }))
    .add('No Google Cast button', () => player({ renderGoogleCastButton: renderNothing }));
  // The story with the black background also sets a white secondary color, as the default one is a
  // black that would be drawn on black.
  storiesOf('Components|MiniPlayer')
    .add('Default', () => miniPlayer({}))
    .add('Primary color green', () => miniPlayer({ primaryColor: CustomColors.TENANT_GREEN }))
    .add('Secondary color black 50', () => miniPlayer({ secondaryColor: Colors.BLACK_ALPHA_50 }))
    .add('Background color black', () =>
      miniPlayer({ backgroundColor: Colors.BLACK, secondaryColor: Colors.WHITE }),
    )
    .add('Playback Paused', () => miniPlayer({ playbackState: 'paused' }))
    .add('Playback loading', () => miniPlayer({ playbackState: 'loading' }))
    .add('Title long', () => miniPlayer({ title: longText }))
    .add('Subtitle long', () => miniPlayer({ subtitle: longText }));
};

export default stories;

/**
 * Declared below its users, which works because styles is read at render, after the module has
 * finished loading.
 */
const styles = StyleSheet.create({
  routeButton: { padding: 10 },
  centered: { flex: 1, justifyContent: 'center' },
});
