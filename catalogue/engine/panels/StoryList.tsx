// All titles; the chosen one shows its stories.
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Session } from '../session';
import { useSession } from '../useSession';
import { useLook } from './look';
import { Row } from './Row';

interface Props {
  session: Session;
  onOpen?(): void;
}

export function StoryList({ session, onOpen }: Props) {
  const titles = useSession(session, 'titles');
  const chosen = useSession(session, 'chosen');
  const look = useLook();
  return (
    <ScrollView role="navigation" aria-label="Stories" contentContainerStyle={styles.list}>
      {titles.map(({ title, stories }) => {
        const isOpen = title === chosen?.title;
        const nameStart = title.indexOf('|') + 1;
        return (
          <View key={title}>
            <Row
              aria-expanded={isOpen}
              label={
                <>
                  <Text style={{ color: look.quiet }}>{title.slice(0, nameStart)}</Text>
                  {title.slice(nameStart)}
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
