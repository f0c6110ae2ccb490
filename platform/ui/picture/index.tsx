// On phones: expo-image, with its memory and disk caches.
import { Image } from 'expo-image';
import { toHostedUrl } from '@/platform/hostedUrl';
import { fits } from './fits';
import type { CachedPictureComponent } from './types';

export const CachedPicture: CachedPictureComponent = ({
  source,
  resizeMode = 'cover',
  tintColor,
  onLoad,
  onError,
  accessibilityLabel,
  ...picture
}) => (
  <Image
    {...picture}
    source={source && typeof source === 'object' ? { uri: toHostedUrl(source.uri) } : source}
    contentFit={fits[resizeMode]}
    placeholderContentFit={fits[resizeMode]}
    tintColor={tintColor as string | undefined}
    onLoad={onLoad && (({ source: { width, height } }) => onLoad({ width, height }))}
    onError={onError && (() => onError())}
    accessible={accessibilityLabel !== undefined}
    accessibilityLabel={accessibilityLabel ?? ''}
  />
);
