import * as ImagePicker from 'expo-image-picker';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { createPick } from './createPick';

async function savePhoto(uri: string) {
  const writeOnly = true;
  if ((await requestPermissionsAsync(writeOnly, [])).granted) await Asset.create(uri);
}

export const pick = createPick(ImagePicker, savePhoto);
