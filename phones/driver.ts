// Uses a phone as a person would: by what is on its screen.
import { setTimeout as pause } from 'node:timers/promises';
import type { Phone, ViewNode } from './types';
import { isText, textOf } from './views/measureText';

export interface Driver {
  /** Waits until the text is on the screen. */
  see(text: string | RegExp): Promise<void>;
  /** Presses what has that text or accessibility label, as soon as it is there. */
  tap(text: string | RegExp): Promise<void>;
  /** Into the field with that placeholder or label; by default the first. */
  type(value: string, field?: string | RegExp): Promise<void>;
  /** All that can be read. */
  readScreen(): string[];
}

/** Beside other tests, a start can take half a minute. */
const patience = 60_000;

const pressTime = 60;

/** Twice as long as the app ignores further presses after one that navigates. */
const rest = 500;

const isModal = ({ name }: ViewNode) => /ModalHostView$/.test(name);

const isField = ({ name }: ViewNode) => /TextInput/.test(name);

const matches = (wanted: string | RegExp, text: unknown) =>
  typeof text === 'string' && (typeof wanted === 'string' ? text.trim() === wanted : wanted.test(text));

export function createDriver({ views }: Phone): Driver {
  function isHidden(node: ViewNode): boolean {
    if (isModal(node) && !views.isPresented(node)) return true;
    const props = views.propsOf(node);
    return (
      props.activityState === 0 ||
      props.display === 'none' ||
      props.opacity === 0 ||
      props.accessibilityElementsHidden === true ||
      props.importantForAccessibility === 'no-hide-descendants'
    );
  }

  /** What is on the screen. A modal covers all else. */
  function listVisible(): ViewNode[] {
    const collect = (node: ViewNode): ViewNode[] =>
      isHidden(node) ? [] : [node, ...(isText(node) ? [] : node.children.flatMap(collect))];
    const visible = views.roots.flatMap(collect);
    const modal = visible.findLast(isModal);
    return modal ? collect(modal) : visible;
  }

  function find(wanted: string | RegExp): ViewNode | undefined {
    const visible = listVisible();
    return (
      visible.find(node => isText(node) && matches(wanted, textOf(node))) ??
      visible.find(node => matches(wanted, node.props.accessibilityLabel))
    );
  }

  function readScreen(): string[] {
    return listVisible().flatMap(node => {
      const { placeholder, text = '', accessibilityLabel } = node.props;
      if (isText(node)) return textOf(node).trim() || [];
      if (isField(node)) return `[${placeholder ?? accessibilityLabel ?? ''}: ${text}]`;
      return accessibilityLabel ? `(${accessibilityLabel})` : [];
    });
  }

  async function waitFor<Found>(look: () => Found | undefined, what: string | RegExp): Promise<Found> {
    const end = Date.now() + patience;
    for (;;) {
      const found = look();
      if (found !== undefined) return found;
      if (Date.now() > end) throw new Error(`"${what}" isn't on the screen, but ${readScreen().join(' ¦ ')}`);
      await pause(30);
    }
  }

  return {
    readScreen,

    async see(text) {
      await waitFor(() => find(text), text);
    },

    async tap(text) {
      const node = await waitFor(() => find(text), text);
      const { x, y, width, height } = views.frameOf(node);
      const touch = {
        identifier: 0,
        target: node.tag,
        pageX: x + width / 2,
        pageY: y + height / 2,
        locationX: width / 2,
        locationY: height / 2,
        force: 1,
      };
      const at = () => ({ ...touch, timestamp: performance.now() });
      const down = at();
      views.send(node, 'topTouchStart', { ...down, touches: [down], changedTouches: [down] });
      await pause(pressTime);
      const up = at();
      views.send(node, 'topTouchEnd', { ...up, touches: [], changedTouches: [up] });
      await pause(rest);
    },

    async type(value, field) {
      const isWanted = ({ props }: ViewNode) =>
        field === undefined || matches(field, props.placeholder) || matches(field, props.accessibilityLabel);
      const node = await waitFor(
        () => listVisible().find(it => isField(it) && isWanted(it)),
        field ?? 'A field',
      );
      views.send(node, 'topFocus');
      const eventCount = (views.find(node.tag)?.props.mostRecentEventCount ?? 0) + 1;
      views.send(node, 'topChange', { text: value, eventCount });
      await pause(pressTime);
      views.send(node, 'topBlur');
      views.send(node, 'topEndEditing', { text: value });
      await pause(rest);
    },
  };
}
