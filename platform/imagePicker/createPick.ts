// Maps the contract onto expo-image-picker.
import type * as ImagePicker from 'expo-image-picker';
import { type PickImage, permissionRefusal } from './types';

export type Picker = Pick<
  typeof ImagePicker,
  'requestCameraPermissionsAsync' | 'launchCameraAsync' | 'launchImageLibraryAsync' | 'CameraType'
>;

export const createPick =
  (picker: Picker, savePhoto: (uri: string) => Promise<void>): PickImage =>
  async (source, { camera = 'back', saveToCameraRoll } = {}) => {
    // The system's photo picker runs outside the app, and needs no permission.
    if (source === 'library') {
      return (await picker.launchImageLibraryAsync({ mediaTypes: 'images' })).assets?.[0]?.uri;
    }
    if (!(await picker.requestCameraPermissionsAsync()).granted) throw permissionRefusal;
    const { assets } = await picker.launchCameraAsync({
      mediaTypes: 'images',
      cameraType: picker.CameraType[camera],
    });
    const uri = assets?.[0]?.uri;
    if (uri && saveToCameraRoll) {
      await savePhoto(uri).catch(error => console.warn('The photo was not saved to the camera roll', error));
    }
    return uri;
  };
