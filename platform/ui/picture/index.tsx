// On phones: expo-image, with its memory and disk caches.
import { Image } from 'expo-image';
import { fits } from './fits';
import type { CachedPictureComponent } from './types';

export const CachedPicture: CachedPictureComponent = ({
  resizeMode = 'cover',
  tintColor,
  onLoad,
  onError,
  accessibilityLabel,
  ...picture
}) => (
  <Image
    {...picture}
    contentFit={fits[resizeMode]}
    placeholderContentFit={fits[resizeMode]}
    tintColor={tintColor as string | undefined}
    onLoad={onLoad && (() => onLoad())}
    onError={onError && (() => onError())}
    accessible={accessibilityLabel !== undefined}
    accessibilityLabel={accessibilityLabel ?? ''}
  />
);
