// List of all story titles; the selected one expands to show its stories.
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Session } from '@/catalogue/engine/session';
import { useSession } from '@/catalogue/engine/useSession';
import { useLook } from './look';
import { Row } from './Row';

interface Props {
  session: Session;
  onOpen?(): void;
}

/** Long titles go on to the next line between their parts, not in the middle of a word. */
const breakable = (title: string) => title.replace(/[|/]|[a-z](?=[A-Z])/g, '$&\u200B');

export function StoryList({ session, onOpen }: Props) {
  const titles = useSession(session, 'titles');
  const chosen = useSession(session, 'chosen');
  const look = useLook();
  const list = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  const [titleAtStart] = useState(chosen?.title);
  const bringIntoView = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!hasScrolled.current) list.current?.scrollTo({ y: nativeEvent.layout.y - 100, animated: false });
    hasScrolled.current = true;
  };
  return (
    <ScrollView ref={list} role="navigation" aria-label="Stories" contentContainerStyle={styles.list}>
      {titles.map(({ title, stories }) => {
        const isOpen = title === chosen?.title;
        const nameStart = title.indexOf('|') + 1;
        return (
          <View key={title} onLayout={title === titleAtStart ? bringIntoView : undefined}>
            <Row
              aria-expanded={isOpen}
              aria-label={title}
              label={
                <>
                  <Text style={{ color: look.quiet }}>{breakable(title.slice(0, nameStart))}</Text>
                  {breakable(title.slice(nameStart))}
                </>
              }
              onPress={() => session.open(title, stories[0]!)}
            />
            {isOpen && (
              <View role="tablist" aria-label={title} style={[styles.stories, { borderColor: look.line }]}>
                {stories.map(story => (
                  <Row
                    key={story}
                    role="tab"
                    aria-selected={story === chosen.story}
                    isChosen={story === chosen.story}
                    label={story}
                    onPress={() => {
                      session.open(title, story);
                      onOpen?.();
                    }}
                  />
                ))}
              </View>
            )}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { padding: 8 },
  stories: { marginLeft: 12, marginBottom: 8, paddingLeft: 8, borderLeftWidth: 2 },
});
