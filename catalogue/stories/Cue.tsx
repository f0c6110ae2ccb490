/*
 * Registers a story for each pairing of a cue text with an anchor position. The outer loop walks
 * the table of cues and the inner one the values of CuePositions, so a new position adds a story
 * under every cue title without any change here.
 */
import type { ComponentType } from 'react';
import { Cue, CuePositions, type CueProps } from '@/app/design/cues/Cue';
import {
  AudioDownloadCueText,
  BookmarksCueText,
  ProfileCueText,
  ProfileFeatureGSCueText,
  ProfileMyGivingCueText,
  ProfileMyGivingGSCueText,
} from '@/app/design/cues/cueTexts';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';

const inCorner = { marginTop: 10, marginRight: 10 };

/**
 * The third element is optional: the bookmarks and audio rows omit it, and their cues get an
 * undefined style.
 */
const cues: [title: string, CueText: ComponentType, style?: CueProps['style']][] = [
  ['Components|Cue/ProfileCue', ProfileCueText, inCorner],
  ['Components|Cue/ProfileFeatureGSCue', ProfileFeatureGSCueText, inCorner],
  ['Components|Cue/ProfileMyGivingCue', ProfileMyGivingCueText, inCorner],
  ['Components|Cue/ProfileMyGivingGSCue', ProfileMyGivingGSCueText, inCorner],
  ['Components|Cue/BookmarksCue', BookmarksCueText],
  ['Components|Cue/AudioDownloadCue', AudioDownloadCueText],
];

const stories: StoryFunction = storiesOf => {
  for (const [title, CueText, style] of cues) {
    for (const anchor of Object.values(CuePositions)) {
      // Capitalises the anchor for the story name: a value of 'left' would give 'Left anchor'. The
      // non-null assertion relies on no position being an empty string.
      storiesOf(title).add(`${anchor[0]!.toUpperCase()}${anchor.slice(1)} anchor`, () => (
        <Cue anchor={anchor} onPress={action('Cue pressed')} style={style}>
          <CueText />
        </Cue>
      ));
    }
  }
};

export default stories;
