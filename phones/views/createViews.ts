// The screen of a phone: what the app has committed, laid out, with its modals and native animations.
import type { Any, Frame, Observer, Os, Runtime, ViewNode, Views } from '@/phones/types';
import { createFields, isField } from './fields';
import type { Layout, Size } from './layout';
import { createModals } from './modals';
import { model } from './screen';
import { createTree, listViews } from './tree';
import { isKeyboardBar, isScrollView } from './visible';

interface Options {
  os: Os;
  runtime: Runtime;
  layout: Layout;
  screen: Size;
  observer: Observer | undefined;
}

type Handler = (instance: unknown, event: string, payload: Record<string, Any>) => void;

export function createViews({ os, runtime, layout, screen, observer }: Options): Views {
  const { schedule, toScript, now } = runtime;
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
      handle(instance, event, toScript({ ...payload, target: tag, timeStamp: now() }));
    });
  };
  const modals = createModals({ os, schedule, send });
  const keyboards: Parameters<Views['onKeyboard']>[0][] = [];
  const { fields, command, findFocused, update } = createFields({
    os,
    send,
    find: tag => nodes.get(tag),
    changeKeyboard(field) {
      if (field && os === 'ios') revealField(field, ({ props }) => props.automaticallyAdjustKeyboardInsets);
      for (const react of keyboards) react(field !== undefined);
    },
  });
  function findKeyboardBar(): ViewNode | undefined {
    const id = fields.isKeyboardOpen && findFocused()?.props.inputAccessoryViewID;
    return id
      ? [...nodes.values()].find(node => isKeyboardBar(node) && node.props.nativeID === id)
      : undefined;
  }
  function keyboardTop(): number {
    const bar = findKeyboardBar();
    const covered = model.keyboard + (bar ? frameOf(bar).height : 0);
    return screen.height - (fields.isKeyboardOpen ? covered : 0);
  }

  function commit(next: ViewNode[]): void {
    observer?.commit(next);
    const before = nodes;
    const anchors = new Map(
      [...nodes.values()].filter(isScrollView).map(list => [list.tag, findAnchor(list)]),
    );
    roots = next;
    nodes = new Map(listViews(roots).map(node => [node.tag, node]));
    const moved = layout.run(roots, screen);
    for (const node of moved) {
      if (node.props.onLayout) send(node, 'topLayout', { layout: layout.placeOf(node.tag) });
    }
    for (const node of nodes.values()) if (isScrollView(node)) keepPlace(node, anchors.get(node.tag));
    modals.update(roots);
    update();
    const field = findFocused();
    // Android keeps it in view when the list around it shrinks.
    if (field && os === 'android') revealField(field, node => moved.includes(node));
    for (const [tag, node] of nodes) {
      if (before.has(tag)) continue;
      if (isField(node) && node.props.autoFocus) fields.focus(node);
      for (const [name, react] of mounts) {
        if (typeof name === 'string' ? node.name === name : name.test(node.name)) react(node);
      }
    }
  }

  const frameOf = ({ tag }: ViewNode) => layout.frameOf(tag);

  /** On an iPhone, the control for refreshing comes before it. */
  const contentOf = ({ tag, children }: ViewNode) =>
    layout.placeOf((nodes.get(tag)?.children ?? children).at(-1)?.tag ?? 0);

  function describeScrolling(node: ViewNode) {
    const { width, height } = frameOf(node);
    const content = contentOf(node);
    return {
      contentOffset: layout.offsetOf(node.tag),
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
    };
  }

  /** Scrolls the lists around it until the whole field can be seen: `RCTScrollViewComponentView.mm`. */
  function revealField(field: ViewNode, isAdjusted: (node: ViewNode) => boolean): void {
    for (const node of nodes.values()) {
      if (!isScrollView(node) || !isAdjusted(node) || !listViews([node]).some(({ tag }) => tag === field.tag))
        continue;
      const [list, { y, height }] = [frameOf(node), frameOf(field)];
      const covered = y + height - Math.min(list.y + list.height, keyboardTop());
      const { x, y: offset } = layout.offsetOf(node.tag);
      if (covered > 0) scrollTo(node, x, offset + covered);
    }
  }

  /** How much further than its content an iPhone lets the list scroll. */
  function insetOf(node: ViewNode): number {
    if (os === 'android') return 0;
    const { contentInset, automaticallyAdjustKeyboardInsets } = node.props;
    const { y, height } = frameOf(node);
    const covered = automaticallyAdjustKeyboardInsets ? y + height - keyboardTop() : 0;
    return Math.max(0, contentInset?.bottom ?? 0, covered);
  }

  /** For a list that keeps its place: the first part of the content that can be seen, and where it is. */
  function findAnchor({ tag, props, children }: ViewNode): { part: ViewNode; y: number } | undefined {
    const { minIndexForVisible } = props.maintainVisibleContentPosition ?? {};
    if (minIndexForVisible === undefined) return undefined;
    const parts = children.at(-1)?.children.slice(minIndexForVisible) ?? [];
    const bottomOf = (part: ViewNode) => layout.placeOf(part.tag).y + layout.placeOf(part.tag).height;
    const part = parts.find(it => bottomOf(it) > layout.offsetOf(tag).y) ?? parts.at(-1);
    return part && { part, y: layout.placeOf(part.tag).y };
  }

  /**
   * Scrolls a list by as much as that part has moved, and back to content that has become shorter:
   * `RCTScrollViewComponentView.mm`, `MaintainVisibleScrollPositionHelper.kt`.
   */
  function keepPlace(list: ViewNode, anchor: ReturnType<typeof findAnchor>): void {
    const moved = anchor && nodes.has(anchor.part.tag) ? layout.placeOf(anchor.part.tag).y - anchor.y : 0;
    const { x, y } = layout.offsetOf(list.tag);
    const end = Math.max(0, contentOf(list).height + insetOf(list) - frameOf(list).height);
    if (Math.abs(moved) > 0.5 || y > end) scrollTo(list, x, y + moved, ['topScroll']);
  }

  /** As far as the content reaches. */
  function scrollTo(
    node: ViewNode,
    x: number,
    y: number,
    events = ['topScroll', 'topMomentumScrollEnd'],
  ): void {
    const { width, height } = frameOf(node);
    const content = contentOf(node);
    const limit = (offset: number, most: number) => Math.max(0, Math.min(offset, most));
    layout.scrollTo(
      node.tag,
      limit(x, content.width - width),
      limit(y, content.height + insetOf(node) - height),
    );
    layout.run(roots, screen);
    for (const event of events) send(node, event, describeScrolling(node));
  }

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
      // Scrolling doesn't count here: `measureLayout` in `DOM.cpp`.
      const [frame, outer] = [node, around].map(({ tag }) => layout.unscrolledFrameOf(tag)) as [Frame, Frame];
      receive(frame.x - outer.x, frame.y - outer.y, frame.width, frame.height);
    },
    getBoundingClientRect(node: ViewNode) {
      const { x, y, width, height } = frameOf(node);
      return toScript([x, y, width, height]);
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => nodes.get(tag),
    configureNextLayoutAnimation: (_config: unknown, onEnd?: () => void) => onEnd && void schedule(onEnd),
    dispatchCommand(node: ViewNode, name: string, values: Any[]) {
      if (isField(node)) command(node, name, values);
      else if (name === 'scrollTo') scrollTo(node, values[0], values[1]);
      else if (name === 'scrollToEnd') {
        const { width, height } = contentOf(node);
        const isHorizontal = width > frameOf(node).width;
        scrollTo(node, isHorizontal ? width : 0, isHorizontal ? 0 : height);
      }
    },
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
    fields,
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
    onKeyboard: react => void keyboards.push(react),
    get keyboardTop() {
      return keyboardTop();
    },
    get keyboardBar() {
      return findKeyboardBar();
    },
    animate(tag, props) {
      if (props) animated.set(tag, props);
      else animated.delete(tag);
    },
    scroll(node, x, y) {
      send(node, 'topScrollBeginDrag', describeScrolling(node));
      scrollTo(node, x, y, [
        'topScroll',
        'topScrollEndDrag',
        'topMomentumScrollBegin',
        'topMomentumScrollEnd',
      ]);
    },
  };
}
