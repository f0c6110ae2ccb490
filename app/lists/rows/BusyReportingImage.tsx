import { useEffect, useState } from 'react';
import { CachedPicture } from '@/platform/ui/picture';
import type { CachedPictureProps } from '@/platform/ui/picture/types';
import { BusyMarker } from './BusyMarker';

/** An image that marks the app as busy until it has loaded. */
export function BusyReportingImage({ onLoadStart, onLoad, onError, ...picture }: CachedPictureProps) {
  const [marker] = useState(() => new BusyMarker());
  useEffect(() => () => marker.clearBusy(), [marker]);
  return (
    <CachedPicture
      {...picture}
      onLoadStart={() => {
        onLoadStart?.();
        marker.setBusy();
      }}
      onLoad={size => {
        onLoad?.(size);
        marker.clearBusy();
      }}
      onError={() => {
        onError?.();
        marker.clearBusy();
      }}
    />
  );
}
