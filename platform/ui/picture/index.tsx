// On phones: expo-image, with its memory and disk caches.
import { Image } from 'expo-image';
import { useState } from 'react';
import { toHostedUrl } from '@/platform/hostedUrl';
import { useOnReconnect } from '@/platform/network/useOnReconnect';
import { fits } from './fits';
import type { CachedPictureComponent } from './types';

export const CachedPicture: CachedPictureComponent = ({
  source,
  resizeMode = 'cover',
  tintColor,
  onLoadStart,
  onLoad,
  onError,
  accessibilityLabel,
  ...picture
}) => {
  const [hasFailed, setHasFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  // Only Android tries again by itself.
  useOnReconnect(hasFailed, () => setAttempt(attempt + 1));
  return (
    <Image
      {...picture}
      key={attempt}
      source={source && typeof source === 'object' ? { uri: toHostedUrl(source.uri) } : source}
      contentFit={fits[resizeMode]}
      placeholderContentFit={fits[resizeMode]}
      tintColor={tintColor as string | undefined}
      onLoadStart={() => {
        setHasFailed(false);
        onLoadStart?.();
      }}
      onLoad={onLoad && (({ source: { width, height } }) => onLoad({ width, height }))}
      onError={() => {
        setHasFailed(true);
        onError?.();
      }}
      accessible={accessibilityLabel !== undefined}
      accessibilityLabel={accessibilityLabel ?? ''}
    />
  );
};
