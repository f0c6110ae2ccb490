import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import type { UseKeptFocus } from './types';

export const useKeptFocus: UseKeptFocus = () => {
  const layer = useRef<View>(null);
  useEffect(() => keepFocusIn(layer.current as unknown as HTMLElement), []);
  return layer;
};

const anyDialog = 'dialog, [aria-modal="true"]';

function keepFocusIn(layer: HTMLElement) {
  const before = document.activeElement as HTMLElement | null;
  const dialog = layer.closest(anyDialog);

  const stops = () =>
    [...layer.querySelectorAll<HTMLElement>('a, button, input, textarea, [tabindex]')].filter(
      it => it.tabIndex >= 0 && it.getClientRects().length > 0,
    );

  const onKeyDown = (event: KeyboardEvent) => {
    const focused = document.activeElement as HTMLElement | null;
    const other = focused?.closest(anyDialog);
    // A dialog above this one keeps the focus itself.
    if (event.key !== 'Tab' || (other && other !== dialog)) return;
    event.preventDefault();
    const order = event.shiftKey ? stops().reverse() : stops();
    const next = order[focused ? order.indexOf(focused) + 1 : 0] ?? order[0];
    (next ?? layer).focus();
  };

  layer.focus({ preventScroll: true });
  document.addEventListener('keydown', onKeyDown);
  return () => {
    document.removeEventListener('keydown', onKeyDown);
    before?.focus({ preventScroll: true });
  };
}
