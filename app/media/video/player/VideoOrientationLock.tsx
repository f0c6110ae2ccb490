// Lets the phone rotate while it is mounted, except while an image is open over the video.
import { useEffect } from 'react';
import { orientation } from '@/platform/orientation';
import type { PlayerViewProps } from './playerProps';

export function VideoOrientationLock({ modalParams }: Pick<PlayerViewProps, 'modalParams'>) {
  const isImageOpen = Boolean(modalParams?.imageUri);
  useEffect(() => {
    void (isImageOpen ? orientation.lockPortrait() : orientation.unlock());
    return () => void orientation.lockPortrait();
  }, [isImageOpen]);
  return null;
}
