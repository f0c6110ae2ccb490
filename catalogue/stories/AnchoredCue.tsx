/*
 * Shows the bookmark cue at a chosen anchor, together with a large bookmark button. The provider's
 * render prop hands out the function that draws the cue, while the button asks for the cue through
 * the context. It is requested once on mount and again on each press, with the same bookmark
 * object.
 */
import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { BookmarkCueContext } from '@/app/design/buttons/BookmarkCueContext';
import { BookmarkCueProvider } from '@/app/design/cues/BookmarkCueProvider';
import { CuePositions } from '@/app/design/cues/Cue';
import { useTheme } from '@/app/design/theme/useTheme';
import { action } from '@/catalogue/engine/action';
import { radios } from '@/catalogue/engine/knobs';

/** As signed-out people meet it: the button opens the cue, which would lead them to the sign-in. */
export function BookmarkCue() {
  const anchor = radios('anchor', CuePositions, CuePositions.TOP);
  return (
    <View style={styles.page}>
      <BookmarkCueProvider
        render={({ renderBookmarkProfileCue }) => (
          <>
            <Bookmark />
            {renderBookmarkProfileCue({ anchor, onPress: action('sign in') })}
          </>
        )}
      />
    </View>
  );
}

const bookmark = { itemUuid: 'film' };

/**
 * A component of its own because the context is read here: BookmarkCue renders the provider
 * itself, so a useContext call up there would look above it.
 */
function Bookmark() {
  const { primary } = useTheme().themeColors;
  const { showCue } = useContext(BookmarkCueContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is open when the story is
  useEffect(() => showCue(bookmark), []);
  return <BookmarkButtonLarge onColor={primary.default} onPress={() => showCue(bookmark)} />;
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
