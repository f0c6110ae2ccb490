import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';

interface Props {
  promise(): Promise<unknown>;
  /** Shown while the task runs. */
  activityIndicator: ReactNode;
  children: ReactNode;
}

/** Runs a task once and then shows its children, also when the task has failed. */
export function PromiseGate({ promise, activityIndicator, children }: Props) {
  const hasStarted = useRef(false);
  const [isOpen, setIsOpen] = useState(false);

  // Not after the next frame, which every start would wait for.
  useLayoutEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    promise()
      .catch(error => console.warn('A start-up task has failed', error))
      .finally(() => setIsOpen(true));
  }, [promise]);

  return isOpen ? children : activityIndicator;
}
