// Renders the selected story inside the decorators. A story that throws shows its error message instead.
import { Component, type ComponentType, type ReactNode, use, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KnobContext } from './knobs';
import { type Session, type StoryContext, storyOwner } from './session';
import { findStory, getDecorators } from './stories';
import { useSession } from './useSession';

interface OwnedProps {
  owner: string;
  render(): ReactNode;
}

/** Knobs read during this render belong to `owner`. */
function Owned({ owner, render }: OwnedProps) {
  // The context is set here, since `Owned` is rendered only beneath the provider in `StoryView`.
  const around = use(KnobContext)!;
  // Session and turned values are passed on as they are and just the owner is replaced. The memo
  // keeps readers from rendering again until one of these changes.
  const own = useMemo(() => ({ ...around, owner }), [around, owner]);
  return (
    <KnobContext value={own}>
      <Rendered render={render} />
    </KnobContext>
  );
}

/**
 * A component of its own, so that `render` runs beneath the provider. Called directly in `Owned`,
 * it would still read the outer context and its knobs would go to the wrong owner.
 */
const Rendered = ({ render }: Pick<OwnedProps, 'render'>) => render();

/**
 * Starts with the story and wraps each decorator around what it has so far: with decorators a and
 * b, b contains a, which contains the story. Each layer sets its own owner again.
 */
function decorate(render: () => ReactNode, context: StoryContext): ComponentType {
  const ownedBy =
    (owner: string, render: () => ReactNode): ComponentType =>
    () => <Owned owner={owner} render={render} />;
  return getDecorators().reduce(
    (Story, { owner, render }) => ownedBy(owner, () => render(Story, context)),
    ownedBy(storyOwner, render),
  );
}

const renderNothing = () => null;

export function StoryView({ session }: { session: Session }) {
  const chosen = useSession(session, 'chosen');
  const turned = useSession(session, 'turned');
  const { title, story } = chosen ?? { title: '', story: '' };
  // Three cases: nothing chosen renders the decorators around nothing, a known story renders
  // inside them, and an unknown one leaves `render` falsy, which leads to the message below.
  const render = chosen ? findStory(title, story) : renderNothing;
  // `decorate` makes new component types, so without the memo each turn of a knob would remount
  // the story and lose its state.
  const Decorated = useMemo(() => render && decorate(render, { title, story }), [render, title, story]);
  const knobs = useMemo(() => ({ session, owner: storyOwner, turned }), [session, turned]);

  if (!Decorated) return <Message text={`There is no story "${story}" under "${title}".`} />;
  return (
    <KnobContext value={knobs}>
      <Boundary key={`${title}/${story}`}>
        <Decorated />
      </Boundary>
    </KnobContext>
  );
}

/**
 * Keeps its error for as long as it is mounted. The key in `StoryView` changes with the story,
 * which mounts a fresh boundary and so clears the error.
 */
class Boundary extends Component<{ children: ReactNode }, { error?: unknown }> {
  override state: { error?: unknown } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error };
  }

  override render() {
    const { error } = this.state;
    return error === undefined ? this.props.children : <Message text={String(error)} />;
  }
}

function Message({ text }: { text: string }) {
  return (
    <View style={styles.page}>
      <Text role="alert" style={styles.message}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 24, justifyContent: 'center', backgroundColor: '#fff' },
  message: { color: '#a62b21', fontSize: 16, lineHeight: 22 },
});
