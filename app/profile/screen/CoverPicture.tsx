// The user's cover photo, or the default one when they have none or it can't be loaded.
import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { Images } from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';

export function CoverPicture({ imageUri, style }: { imageUri?: string; style: StyleProp<ImageStyle> }) {
  const [failedUri, setFailedUri] = useState<string>();
  if (!imageUri || imageUri === failedUri) return <CachedPicture source={Images.wallpaper} style={style} />;
  return <CachedPicture source={{ uri: imageUri }} onError={() => setFailedUri(imageUri)} style={style} />;
}
