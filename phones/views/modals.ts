// Shows modals as each platform does. UIKit presents one at a time from each controller, and React Native never
// tries again when it refuses: `ensurePresentedOnlyIfNeeded` in `RCTModalHostViewComponentView.mm`.
import type { Cancel, Os, Runtime, ViewNode } from '@/phones/types';

interface Presented {
  /** A modal's tag, or the name of one of the system's controllers. */
  id: number | string;
  isClosing: boolean;
}

interface Options {
  os: Os;
  schedule: Runtime['schedule'];
  send(node: ViewNode, event: string): void;
}

const animation = 400;

const isModal = ({ name }: ViewNode) => /ModalHostView$/.test(name);

const durationOf = ({ props }: ViewNode) => ((props.animationType ?? 'none') === 'none' ? 0 : animation);

export function createModals({ os, schedule, send }: Options) {
  /** By the modal that presents it; 0 is the app's own controller. */
  const presented = new Map<number | string, Presented>();
  const shown = new Map<number, { node: ViewNode; host: number }>();
  const refused = new Set<number>();
  /** On an iPhone, what lies below gets no touch until they are gone. */
  const leaving = new Set<number>();

  function close(tag: number, node: ViewNode | undefined): void {
    const { node: last, host } = shown.get(tag)!;
    shown.delete(tag);
    const wasRefused = refused.delete(tag);
    const current = presented.get(host);
    if (current?.id === tag) current.isClosing = true;
    if (node && os === 'ios' && !wasRefused) leaving.add(tag);
    schedule(() => {
      leaving.delete(tag);
      if (presented.get(host) === current && current?.id === tag) presented.delete(host);
      if (node && os === 'ios') send(node, 'topDismiss');
    }, durationOf(last));
  }

  function open(node: ViewNode, host: number): void {
    shown.set(node.tag, { node, host });
    if (os === 'ios' && presented.has(host)) {
      refused.add(node.tag);
      return;
    }
    presented.set(host, { id: node.tag, isClosing: false });
    schedule(() => shown.has(node.tag) && send(node, 'topShow'), durationOf(node));
  }

  return {
    update(roots: ViewNode[]): void {
      const present = new Map<number, { node: ViewNode; host: number }>();
      const collect = (node: ViewNode, host: number): void => {
        if (isModal(node)) present.set(node.tag, { node, host });
        for (const child of node.children) collect(child, isModal(node) ? node.tag : host);
      };
      for (const root of roots) collect(root, 0);
      for (const tag of [...shown.keys()]) {
        const current = present.get(tag);
        if (!current) close(tag, undefined);
        else if (current.node.props.visible === false) close(tag, current.node);
      }
      for (const [tag, { node, host }] of present) {
        if (node.props.visible !== false && !shown.has(tag)) open(node, host);
      }
    },

    isPresented: (tag: number) => (shown.has(tag) && !refused.has(tag)) || leaving.has(tag),

    /** From the topmost controller. */
    present(name: string): Cancel {
      let host: number | string = 0;
      while (presented.has(host)) host = presented.get(host)!.id;
      const current = { id: name, isClosing: false };
      presented.set(host, current);
      return () => {
        current.isClosing = true;
        schedule(() => presented.get(host) === current && presented.delete(host), animation);
      };
    },
  };
}
