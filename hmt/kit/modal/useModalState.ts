import { useCallback, useState } from 'react';
import { delay } from '@/lib/async/delay';

/** The length of every modal's entrance and exit, in milliseconds. */
export const MODAL_TRANSITION_DURATION = 300;

/** By then the modal has come to rest. */
const waitForTransition = () => delay(MODAL_TRANSITION_DURATION + 50);

const isPressEvent = (value: object) => 'nativeEvent' in value;

/**
 * Whether a modal is visible, and the props that it was opened with. They outlive a close, until it is opened with
 * others. Opening and closing resolve after the transition, so that a caller can wait before it navigates or opens
 * the next modal.
 */
export function useModalState<Props extends object>() {
  const [isVisible, setIsVisible] = useState(false);
  const [props, setProps] = useState<Partial<Props>>({});
  /** It may be a button's `onPress`, whose event is ignored. */
  const onOpen = useCallback((openProps?: Partial<Props> | { nativeEvent: unknown }) => {
    if (openProps && !isPressEvent(openProps)) setProps(openProps as Partial<Props>);
    setIsVisible(true);
    return waitForTransition();
  }, []);
  const onClose = useCallback(() => {
    setIsVisible(false);
    return waitForTransition();
  }, []);
  return { isVisible, onOpen, onClose, props };
}
