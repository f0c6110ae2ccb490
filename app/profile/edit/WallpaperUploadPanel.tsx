// The editor's panel for the cover photo. The default cover shows while the photo loads, and if it fails to.
import { StyleSheet } from 'react-native';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { UploadPanel, type UploadPanelProps } from './UploadPanel';

export const WallpaperUploadPanel = ({ imageUri, ...panel }: UploadPanelProps & { imageUri?: string }) => (
  <UploadPanel {...panel}>
    <CachedPicture
      source={imageUri ? { uri: imageUri } : null}
      placeholder={Images.wallpaper}
      style={StyleSheet.absoluteFill}
    />
  </UploadPanel>
);
