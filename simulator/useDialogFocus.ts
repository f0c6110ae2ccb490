import { useEffect, useRef } from 'react';

/** Focuses a dialog and not one of its buttons, so that a key meant for the app answers nothing. */
export function useDialogFocus() {
  const dialog = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const previous = document.activeElement as HTMLElement | null;
    dialog.current?.focus();
    return () => {
      if (document.activeElement === document.body) previous?.focus();
    };
  }, []);
  return dialog;
}
