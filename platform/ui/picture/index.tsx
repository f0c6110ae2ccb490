// expo-image runs in a browser too, so this is the form for both.
import { Image } from 'expo-image';
import type { CachedPictureComponent } from './types';

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;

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
