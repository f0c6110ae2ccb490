// The catalogue's root on a phone: the story, above a switchable panel with the story list, knobs or log.
import { type ComponentType, useEffect, useInsertionEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { logInto } from './action';
import { KnobPanel } from './panels/KnobPanel';
import { LogPanel } from './panels/LogPanel';
import { useLook } from './panels/look';
import { Row } from './panels/Row';
import { StoryList } from './panels/StoryList';
import { StoryView } from './StoryView';
import { createSession, type Session } from './session';
import { collectStories, listTitles, type StoryFunction } from './stories';

export interface CatalogueOptions {
  /** Shared with a page around the catalogue; by default it has one of its own. */
  session?: Session;
  /** The page has the tools. */
  isStoryAlone?: boolean;
  snapshots?: readonly StoryFunction[];
}

/**
 * Call this once and keep the result, not in a render: each call gives another component type, and
 * React would remount everything below it. The options are fixed for the life of that component.
 */
export const createCatalogueRoot =
  ({ session: given, isStoryAlone = false, snapshots = [] }: CatalogueOptions): ComponentType =>
  () => {
    // Without a given session each mounted root makes one for itself, and the initializer keeps it
    // from being made again at later renders.
    const [session] = useState(() => given ?? createSession());
    // Before any effect of a story, which may call its callbacks at once.
    useInsertionEffect(() => logInto(session), [session]);
    // Hands the session the titles and, for each snapshot function, the stories that
    // `collectStories` finds in it. The options can't change, so the session is the one
    // dependency.
    useEffect(
      () => session.list({ titles: listTitles(), snapshots: snapshots.map(collectStories) }),
      [session],
    );
    return isStoryAlone ? <StoryView session={session} /> : <PhoneCatalogue session={session} />;
  };

type Tool = 'Stories' | 'Knobs' | 'Log';
/**
 * Also the order of the buttons in the bar.
 */
const tools: Tool[] = ['Stories', 'Knobs', 'Log'];

/**
 * Shows at most one tool at a time below the story. Pressing the button of the open tool closes
 * it, and opening a story from the list does too, so that the story gets the room back.
 */
function PhoneCatalogue({ session }: { session: Session }) {
  const look = useLook();
  // `undefined` means that no tool is open. The list is open at the start unless the session
  // already has a story, as when it was created with one. This is read once, at mounting, so a
  // later choice doesn't move the panel.
  const [tool, setTool] = useState<Tool | undefined>(session.state.chosen ? undefined : 'Stories');
  return (
    <View style={[styles.page, { backgroundColor: look.card }]}>
      <View style={styles.story}>
        <StoryView session={session} />
      </View>
      {tool && (
        <View style={[styles.tool, { borderColor: look.line }]}>
          {tool === 'Stories' ? (
            <StoryList session={session} onOpen={() => setTool(undefined)} />
          ) : (
            <ScrollView>
              {tool === 'Knobs' ? <KnobPanel session={session} /> : <LogPanel session={session} />}
            </ScrollView>
          )}
        </View>
      )}
      <View style={[styles.bar, { borderColor: look.line }]}>
        {tools.map(it => (
          <View key={it} style={styles.button}>
            <Row
              isFramed
              isChosen={it === tool}
              aria-expanded={it === tool}
              label={it}
              onPress={() => setTool(it === tool ? undefined : it)}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The story takes what is left: all above the bar while no tool is open, and less once a tool
 * claims half of the page's height.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  story: { flex: 1, overflow: 'hidden' },
  tool: { height: '50%', borderTopWidth: 1 },
  bar: { flexDirection: 'row', gap: 8, padding: 8, paddingBottom: 24, borderTopWidth: 1 },
  button: { flex: 1 },
});
