// Counts which components each commit has rendered, as React's developer tools do.
import type { Any } from '@/phones/types';

/** How often each component has rendered, the most frequent first. */
export type Renders = [component: string, count: number][];

/** The flag that React sets on a component that has rendered: `ReactFiberFlags.js`. */
const performedWork = 1;

function nameOf({ type }: Any): string | undefined {
  const component = type?.render ?? type?.type ?? type;
  if (typeof component !== 'function') return undefined;
  return type.displayName || component.displayName || component.name || 'Anonymous';
}

export function followRenders(global: Record<string, Any>, receive: (renders: Renders) => void): void {
  function count(fiber: Any, counts: Map<string, number>): void {
    const name = nameOf(fiber);
    if (name && fiber.flags & performedWork) counts.set(name, (counts.get(name) ?? 0) + 1);
    // React has visited no child if they are the same as before.
    if (fiber.alternate?.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) count(child, counts);
  }
  global.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount() {},
    onPostCommitFiberRoot() {},
    onCommitFiberRoot(_renderer: number, { current }: Any) {
      const counts = new Map<string, number>();
      count(current, counts);
      receive([...counts].sort(([, one], [, other]) => other - one));
    },
  };
}
