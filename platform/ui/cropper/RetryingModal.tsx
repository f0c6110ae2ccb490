// An iPhone refuses to present a modal while another one is still closing, such as the photo picker, and React Native
// doesn't try again. This modal does.
import { useEffect, useState } from 'react';
import { Modal, type ModalProps, Platform } from 'react-native';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

interface Props extends ModalProps {
  /** It could not be presented. */
  onFail(): void;
}

/** How long each try gets. The time grows, so that a slow phone can finish the animation. */
const patience = [700, 1400, 2800];

export function RetryingModal({ onFail, ...props }: Props) {
  const [tries, setTries] = useState(0);
  const [isShown, setIsShown] = useState(Platform.OS !== 'ios');
  const fail = useStableCallback(onFail);
  useEffect(() => {
    if (isShown) return;
    const timer = setTimeout(() => {
      if (tries + 1 < patience.length) setTries(tries + 1);
      else fail();
    }, patience[tries]);
    return () => clearTimeout(timer);
  }, [isShown, tries, fail]);
  return <Modal {...props} key={tries} onShow={() => setIsShown(true)} />;
}
