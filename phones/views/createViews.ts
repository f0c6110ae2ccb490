// The screen of a phone: what the app has committed, laid out, with its modals and native animations.
import type { Any, Os, Runtime, ViewNode, Views } from '../types';
import type { Layout, Size } from './layout';
import { createModals } from './modals';
import { createTree, walk } from './tree';

interface Options {
  os: Os;
  runtime: Runtime;
  layout: Layout;
  screen: Size;
}

type Handler = (instance: unknown, event: string, payload: Record<string, Any>) => void;

export function createViews({ os, runtime, layout, screen }: Options): Views {
  const { schedule, toScript } = runtime;
  let roots: ViewNode[] = [];
  let nodes = new Map<number, ViewNode>();
  let handle: Handler = () => {};
  const animated = new Map<number, Record<string, Any>>();
  const mounts: [string | RegExp, (node: ViewNode) => void][] = [];

  const sent: Parameters<Views['onSend']>[0][] = [];

  const send: Views['send'] = (node, event, payload = {}) => {
    for (const react of sent) react(node, event, payload);
    schedule(() => {
      const { instance, tag } = nodes.get(node.tag) ?? node;
      handle(instance, event, toScript({ ...payload, target: tag, timeStamp: performance.now() }));
    });
  };
  const modals = createModals({ os, schedule, send });

  function commit(next: ViewNode[]): void {
    const before = nodes;
    roots = next;
    nodes = new Map([...walk(roots)].map(node => [node.tag, node]));
    for (const node of layout.run(roots, screen)) {
      if (node.props.onLayout) send(node, 'topLayout', { layout: layout.placeOf(node.tag) });
    }
    modals.update(roots);
    for (const [tag, node] of nodes) {
      if (before.has(tag)) continue;
      for (const [name, react] of mounts) {
        if (typeof name === 'string' ? node.name === name : name.test(node.name)) react(node);
      }
    }
  }

  const frameOf = ({ tag }: ViewNode) => layout.frameOf(tag);

  const manager = {
    ...createTree(commit),
    registerEventHandler(handler: Handler) {
      handle = handler;
    },
    measure(node: ViewNode, receive: (...numbers: number[]) => void) {
      const { x, y, width, height } = layout.placeOf(node.tag);
      const frame = frameOf(node);
      receive(x, y, width, height, frame.x, frame.y);
    },
    measureInWindow(node: ViewNode, receive: (...numbers: number[]) => void) {
      const { x, y, width, height } = frameOf(node);
      receive(x, y, width, height);
    },
    measureLayout(
      node: ViewNode,
      around: ViewNode,
      _fail: () => void,
      receive: (...numbers: number[]) => void,
    ) {
      const [frame, outer] = [frameOf(node), frameOf(around)];
      receive(frame.x - outer.x, frame.y - outer.y, frame.width, frame.height);
    },
    getBoundingClientRect(node: ViewNode) {
      const { x, y, width, height } = frameOf(node);
      return toScript([x, y, width, height]);
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => nodes.get(tag),
    configureNextLayoutAnimation: (_config: unknown, onEnd?: () => void) => onEnd && void schedule(onEnd),
    dispatchCommand(_node: ViewNode, _command: string, _values: unknown[]) {},
    setNativeProps(node: ViewNode, props: Record<string, Any>) {
      animated.set(node.tag, { ...animated.get(node.tag), ...props });
    },
    sendAccessibilityEvent() {},
    setIsJSResponder() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  return {
    get roots() {
      return roots;
    },
    manager,
    send,
    frameOf,
    find: tag => nodes.get(tag),
    propsOf: node => ({ ...node.props, ...animated.get(node.tag) }),
    isPresented: ({ tag }) => modals.isPresented(tag),
    present: modals.present,
    onMount: (name, react) => void mounts.push([name, react]),
    onSend: react => void sent.push(react),
    animate(tag, props) {
      if (props) animated.set(tag, props);
      else animated.delete(tag);
    },
    scroll(node, x, y) {
      layout.scrollTo(node.tag, x, y);
      layout.run(roots, screen);
      const { width, height } = frameOf(node);
      const content = node.children[0] && frameOf(node.children[0]);
      const payload = {
        contentOffset: { x, y },
        contentSize: { width: content?.width ?? 0, height: content?.height ?? 0 },
        layoutMeasurement: { width, height },
        contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
        zoomScale: 1,
      };
      for (const event of ['topScrollBeginDrag', 'topScroll', 'topScrollEndDrag', 'topMomentumScrollEnd']) {
        send(node, event, payload);
      }
    },
  };
}
