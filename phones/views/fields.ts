// Text fields: which one has the focus, and what is in them. Their text belongs to the phone, and JavaScript hears of
// it: `RCTTextInputComponentView.mm`, `ReactTextInputManager.kt`.
import type { Fields, Os, ViewNode } from '../types';

interface Content {
  text: string;
  /** What JavaScript has set last, which only counts when it changes. */
  given: unknown;
  /** How many changes have been typed. */
  changes: number;
}

export const isField = ({ name }: ViewNode) => /TextInput/.test(name);

interface Options {
  os: Os;
  find(tag: number): ViewNode | undefined;
  send(node: ViewNode, event: string, payload?: Record<string, unknown>): void;
}

export function createFields({ os, find, send }: Options) {
  const contents = new Map<number, Content>();
  let focused: number | undefined;

  function contentOf({ tag, props }: ViewNode): Content {
    const content = contents.get(tag) ?? { text: props.text ?? '', given: props.text, changes: 0 };
    contents.set(tag, content);
    if (content.given !== props.text) {
      // An answer to an earlier text would undo what has been typed since.
      if ((props.mostRecentEventCount ?? 0) >= content.changes) content.text = props.text ?? '';
      content.given = props.text;
    }
    return content;
  }
  const readText = (node: ViewNode) => contentOf(find(node.tag) ?? node).text;

  function blur(): void {
    const node = focused === undefined ? undefined : find(focused);
    focused = undefined;
    if (!node) return;
    const events = ['topBlur', 'topEndEditing'];
    for (const event of os === 'ios' ? events.reverse() : events) send(node, event, { text: readText(node) });
  }

  function focus(node: ViewNode): void {
    if (focused === node.tag || node.props.editable === false) return;
    blur();
    focused = node.tag;
    send(node, 'topFocus', { text: readText(node) });
  }

  const fields: Fields = {
    readText,
    focus,
    type(node, text) {
      focus(node);
      const content = contentOf(node);
      content.text = text;
      send(node, 'topChange', { text, eventCount: ++content.changes });
    },
    submit(node) {
      const { multiline, submitBehavior = multiline ? 'newline' : 'blurAndSubmit' } = node.props;
      if (submitBehavior !== 'newline') send(node, 'topSubmitEditing', { text: readText(node) });
      if (submitBehavior === 'blurAndSubmit') blur();
    },
  };

  return {
    fields,
    /** Runs a command of JavaScript's. */
    command(node: ViewNode, name: string, values: unknown[]): void {
      if (name === 'focus') focus(node);
      else if (name === 'blur' && focused === node.tag) blur();
      else if (name === 'setTextAndSelection') {
        const [changes, text] = values as [number, string | null];
        const content = contentOf(node);
        if (text !== null && changes >= content.changes) content.text = text;
      }
    },
  };
}
