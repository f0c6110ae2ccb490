// Text fields: which one has the focus, and what is in them. Their text belongs to the phone, and JavaScript hears of
// it: `RCTTextInputComponentView.mm`, `ReactTextInputManager.kt`.
import type { Fields, Os, ViewNode } from '@/phones/types';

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
  /** The keyboard opens for that field, or closes. */
  changeKeyboard(field: ViewNode | undefined): void;
}

export function createFields({ os, find, send, changeKeyboard }: Options) {
  const contents = new Map<number, Content>();
  let focused: number | undefined;
  let isKeyboardOpen = false;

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

  const findFocused = () => (focused === undefined ? undefined : find(focused));

  function closeKeyboard(): void {
    if (!isKeyboardOpen) return;
    isKeyboardOpen = false;
    changeKeyboard(undefined);
  }

  function leave(): void {
    const node = findFocused();
    focused = undefined;
    if (!node) return;
    const events = ['topBlur', 'topEndEditing'];
    for (const event of os === 'ios' ? events.reverse() : events) send(node, event, { text: readText(node) });
  }

  function blur(): void {
    leave();
    closeKeyboard();
  }

  function focus(node: ViewNode): void {
    if (node.props.editable === false) return;
    const isNew = focused !== node.tag;
    if (isNew) {
      leave();
      focused = node.tag;
      send(node, 'topFocus', { text: readText(node) });
    }
    if (!isNew && isKeyboardOpen) return;
    isKeyboardOpen = true;
    changeKeyboard(node);
  }

  const fields: Fields = {
    get isKeyboardOpen() {
      return isKeyboardOpen;
    },
    closeKeyboard,
    readText,
    focus,
    type(node, text) {
      focus(node);
      const content = contentOf(node);
      content.text = text.slice(0, node.props.maxLength);
      send(node, 'topChange', { text: content.text, eventCount: ++content.changes });
    },
    submit(node) {
      const { multiline, submitBehavior = multiline ? 'newline' : 'blurAndSubmit' } = node.props;
      if (submitBehavior !== 'newline') send(node, 'topSubmitEditing', { text: readText(node) });
      if (submitBehavior === 'blurAndSubmit') blur();
    },
  };

  return {
    fields,
    findFocused,
    /** A field that is no longer there takes the keyboard with it. */
    update(): void {
      if (focused !== undefined && !findFocused()) blur();
    },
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
