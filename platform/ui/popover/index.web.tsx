// Web implementation of the popover: rendered on top of the window, or inside the anchor's dialog.
import { createPortal } from 'react-dom';
import type { ViewInstance } from 'react-native';
import { AnchoredBox } from './AnchoredBox';
import type { PopoverComponent } from './types';

/** In react-native-web, a view's ref is its DOM element. */
const elementOf = (view: ViewInstance) => view as unknown as HTMLElement;

function watch(anchor: ViewInstance, onMove: () => void) {
  const size = new ResizeObserver(onMove); // also tells that the anchor has left the page
  size.observe(elementOf(anchor));
  document.addEventListener('scroll', onMove, { capture: true, passive: true });
  return () => {
    size.disconnect();
    document.removeEventListener('scroll', onMove, { capture: true });
  };
}

export const Popover: PopoverComponent = ({ visible, anchor, ...box }) =>
  visible && anchor
    ? createPortal(
        <AnchoredBox {...box} anchor={anchor} watch={watch} />,
        elementOf(anchor).closest('[aria-modal="true"]') ?? document.body,
      )
    : null;
