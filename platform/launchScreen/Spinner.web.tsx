// Web implementation of the spinner: the page has its own, which turns before any script has loaded.
import { useLayoutEffect } from 'react';

export function Spinner() {
  useLayoutEffect(() => {
    // Metro's page has none.
    const spinner = document.getElementById('spinner');
    if (!spinner) return;
    spinner.hidden = false;
    return () => {
      spinner.hidden = true;
    };
  }, []);
  return null;
}
