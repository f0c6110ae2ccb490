// List of all story titles, grouped by their root; the selected one expands to show its stories.
import { memo, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { groupBy } from '@/catalogue/engine/groupBy';
import type { Session } from '@/catalogue/engine/session';
import { useSession } from '@/catalogue/engine/useSession';
import { useLook } from './look';
import { Row } from './Row';

/**
 * Shows the session's titles as one scrolling list in which a press chooses a story. The list
 * reads `titles` and `chosen` and hands each Title just what concerns it. A press goes to
 * `session.open`, and the change comes back through `useSession`, which moves the expanded part.
 * The list itself remembers only the title that was chosen at its first render and whether it has
 * scrolled.
 */
interface Props {
  session: Session;
  onOpen?(): void;
}

/**
 * Expects a `|` in the title: "Forms|Inputs/Field" gives "Forms", but without one `indexOf` is -1
 * and just the last character is cut off.
 */
const rootOf = (title: string) => title.slice(0, title.indexOf('|'));

/** A title without its root. A long one continues on the next line between its parts, not within a word. */
const nameOf = (title: string) =>
  title
    .slice(title.indexOf('|') + 1)
    .replace('|', ' · ')
    .replace(/\/|[a-z](?=[A-Z])/g, '$&\u200B');

export function StoryList({ session, onOpen }: Props) {
  const titles = useSession(session, 'titles');
  const chosen = useSession(session, 'chosen');
  const list = useRef<ScrollViewInstance>(null);
  const hasScrolled = useRef(false);
  // State without a setter keeps the first render's value, so opening another title later doesn't
  // move the scrolling target.
  const [titleAtStart] = useState(chosen?.title);
  const bringIntoView = ({ nativeEvent }: LayoutChangeEvent) => {
    // Layout events come again when titles above expand or collapse. Only the first may scroll, or
    // the list would jump while somebody uses it.
    if (!hasScrolled.current) list.current?.scrollTo({ y: nativeEvent.layout.y - 100, animated: false });
    hasScrolled.current = true;
  };
  // Titles of one root may be registered apart. Grouping puts them side by side, so that a
  // comparison with the title before is enough to print each heading once.
  const grouped = [...groupBy(titles, ({ title }) => rootOf(title)).values()].flat();
  return (
    <ScrollView ref={list} role="navigation" aria-label="Stories" contentContainerStyle={styles.list}>
      {grouped.map(({ title, stories }, index) => (
        <Title
          key={title}
          session={session}
          title={title}
          stories={stories}
          isFirst={rootOf(title) !== rootOf(grouped[index - 1]?.title ?? '')}
          chosenStory={title === chosen?.title ? chosen.story : undefined}
          onOpen={onOpen}
          onLayout={title === titleAtStart ? bringIntoView : undefined}
        />
      ))}
    </ScrollView>
  );
}

interface TitleProps extends Props {
  title: string;
  /**
   * Needs at least one, since a press on the title opens the first; `listTitles` leaves out titles
   * without any.
   */
  stories: readonly string[];
  /** Whether it is the first title under its root. */
  isFirst: boolean;
  /** Absent while another title is open. */
  chosenStory?: string;
  onLayout?(event: LayoutChangeEvent): void;
}

/** Memoized, since there are hundreds, and the next story changes two of them at most. */
const Title = memo(({ session, title, stories, isFirst, chosenStory, onOpen, onLayout }: TitleProps) => {
  const look = useLook();
  // The list passes `chosenStory` to the chosen title alone, so it doubles as the open flag. A
  // press on an open title doesn't collapse it but goes to its first story.
  const isOpen = chosenStory !== undefined;
  return (
    <View onLayout={onLayout}>
      {isFirst && (
        <Text role="heading" style={[styles.root, { color: look.quiet }]}>
          {rootOf(title)}
        </Text>
      )}
      <Row
        aria-expanded={isOpen}
        aria-label={title}
        label={nameOf(title)}
        onPress={() => session.open(title, stories[0]!)}
      />
      {isOpen && (
        <View role="tablist" aria-label={title} style={[styles.stories, { borderColor: look.line }]}>
          {stories.map(story => (
            <Row
              key={story}
              role="tab"
              aria-selected={story === chosenStory}
              isChosen={story === chosenStory}
              label={story}
              onPress={() => {
                // The session changes first, so `onOpen` finds the new story chosen. A press on
                // the title itself doesn't call `onOpen`.
                session.open(title, story);
                onOpen?.();
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  list: { padding: 8 },
  root: { marginTop: 16, marginBottom: 4, paddingHorizontal: 12, fontSize: 13, fontWeight: '600' },
  stories: { marginLeft: 12, marginBottom: 8, paddingLeft: 8, borderLeftWidth: 2 },
});
