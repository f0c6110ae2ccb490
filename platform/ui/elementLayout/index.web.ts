// Calls a view's `onLayout`, in place of react-native-web's own hook. That one measures each view in a task of its own:
// what one handler renders, the browser then lays out for the next measurement. Here a frame's views are all
// measured before the first handler runs.
import { type RefObject, useLayoutEffect } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

type Listener = ((event: LayoutChangeEvent) => void) | null | undefined;

const listeners = new WeakMap<Element, Listener>();

/** Its border box, relative to its parent's. */
function measure(element: HTMLElement): LayoutRectangle {
  const { offsetWidth: width, offsetHeight: height, offsetLeft, offsetTop, offsetParent } = element;
  const parent = element.parentElement;
  if (parent && offsetParent === parent) {
    return {
      x: offsetLeft + parent.clientLeft - parent.scrollLeft,
      y: offsetTop + parent.clientTop - parent.scrollTop,
      width,
      height,
    };
  }
  const own = element.getBoundingClientRect();
  const around = parent?.getBoundingClientRect();
  return { x: own.left - (around?.left ?? 0), y: own.top - (around?.top ?? 0), width, height };
}

const observer = new ResizeObserver(entries => {
  // For the browser, a view that renders in here would be a resize loop.
  setTimeout(() => {
    // Only now, since a list may already have given a row's view to another row.
    const measured = entries
      .filter(({ target }) => target.isConnected)
      .map(({ target }) => ({ target, layout: measure(target as HTMLElement) }));
    for (const { target, layout } of measured) {
      listeners.get(target)?.({ nativeEvent: { layout, target }, timeStamp: Date.now() } as never);
    }
  });
});

export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout: Listener): void {
  useLayoutEffect(() => {
    if (ref.current) listeners.set(ref.current, onLayout);
  }, [ref, onLayout]);
  const isObserved = typeof onLayout === 'function';
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !isObserved) return;
    observer.observe(element);
    return () => observer.unobserve(element);
  }, [ref, isObserved]);
}
