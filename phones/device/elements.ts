// Answers React Native's elements, which ask for places on the screen.
import type { AnyFunction, Subject, ViewNode } from '@/phones/types';
import { textOf } from '@/phones/views/measureText';

const position = { disconnected: 1, precedes: 2, follows: 4, contains: 8, isContained: 16 };

export const elements: Subject = ({ views }) => {
  const { manager, frameOf, find } = views;
  const sizeOf = (node: ViewNode) => [frameOf(node).width, frameOf(node).height];
  const parentOf = (node: ViewNode, around: ViewNode[] = views.roots): ViewNode | undefined => {
    for (const candidate of around) {
      if (candidate.children.some(({ tag }) => tag === node.tag)) return candidate;
      const found = parentOf(node, candidate.children);
      if (found) return found;
    }
  };
  /** The places among the siblings, from the top. Undefined for a view that is no longer there. */
  const pathOf = (node: ViewNode, around: ViewNode[] = views.roots): number[] | undefined => {
    for (const [place, { tag, children }] of around.entries()) {
      if (tag === node.tag) return [place];
      const rest = pathOf(node, children);
      if (rest) return [place, ...rest];
    }
  };

  /** As `DOM.cpp` and browsers do. */
  function comparePositions(node: ViewNode, other: ViewNode): number {
    if (node.tag === other.tag) return 0;
    const [path, otherPath] = [pathOf(node), pathOf(other)];
    if (!path || !otherPath) return position.disconnected;
    const fork = path.findIndex((place, depth) => place !== otherPath[depth]);
    if (fork < 0) return position.isContained + position.follows;
    if (fork === otherPath.length) return position.contains + position.precedes;
    return path[fork]! > otherPath[fork]! ? position.precedes : position.follows;
  }

  return {
    reactNative: {
      NativeDOMCxx: {
        compareDocumentPosition: comparePositions,
        linkRootNode: () => ({}),
        isConnected: (node: ViewNode) => find(node.tag) !== undefined,
        getParentNode: (node: ViewNode) => parentOf(node)?.instance ?? null,
        getChildNodes: (node: ViewNode) => (find(node.tag) ?? node).children.map(({ instance }) => instance),
        getTextContent: (node: ViewNode) => textOf(find(node.tag) ?? node),
        getTagName: ({ name }: ViewNode) => `RN:${name.replace(/^RCT/, '')}`,
        getInnerSize: sizeOf,
        getScrollSize: (node: ViewNode) => sizeOf(find(node.tag)?.children[0] ?? node),
        getScrollPosition: () => [0, 0],
        getBorderWidth: () => [0, 0, 0, 0],
        getBoundingClientRect: (node: ViewNode) => manager.getBoundingClientRect(node),
        measure: (node: ViewNode, receive: AnyFunction) => manager.measure(node, receive),
        measureInWindow: (node: ViewNode, receive: AnyFunction) => manager.measureInWindow(node, receive),
        measureLayout: (node: ViewNode, around: ViewNode, fail: AnyFunction, receive: AnyFunction) =>
          manager.measureLayout(node, around, fail, receive),
        setNativeProps: (node: ViewNode, props: object) => manager.setNativeProps(node, props),
      },
    },
  };
};
