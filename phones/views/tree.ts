// The tree of views as React Native's renderer builds it: `UIManagerBinding.cpp`.
import type { Any, ViewNode } from '@/phones/types';

class TreeNode implements ViewNode {
  constructor(
    readonly tag: number,
    readonly name: string,
    readonly props: Record<string, Any>,
    readonly children: ViewNode[],
    readonly instance: unknown,
  ) {}
}

/** A property that is set to null is as if it had never been set. */
const withProps = (node: ViewNode, props: Record<string, Any> | null = {}) => {
  const merged = { ...node.props, ...props };
  for (const name of Object.keys(merged)) if (merged[name] === null) delete merged[name];
  return merged;
};

const clone = (node: ViewNode, children: ViewNode[], props?: Record<string, Any> | null) =>
  new TreeNode(node.tag, node.name, withProps(node, props), [...children], node.instance);

/** `commit` gets the views that the app wants to show. */
export const createTree = (commit: (roots: ViewNode[]) => void) => ({
  createNode: (tag: number, name: string, _root: number, props: Record<string, Any>, instance: unknown) =>
    new TreeNode(tag, name, { ...props }, [], instance),
  cloneNode: (node: ViewNode) => clone(node, node.children),
  cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => clone(node, children),
  cloneNodeWithNewProps: (node: ViewNode, props: Record<string, Any>) => clone(node, node.children, props),
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...rest: [Any, Any?]) =>
    rest.length > 1 ? clone(node, rest[0], rest[1]) : clone(node, [], rest[0]),
  appendChild: (parent: ViewNode, child: ViewNode) => void parent.children.push(child),
  createChildSet: (): ViewNode[] => [],
  appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
  completeRoot: (_root: number, set: ViewNode[]) => commit([...set]),
});

/** All views, each before its children. */
export function listViews(roots: ViewNode[]): ViewNode[] {
  const found: ViewNode[] = [];
  const add = (node: ViewNode) => {
    found.push(node);
    node.children.forEach(add);
  };
  roots.forEach(add);
  return found;
}
