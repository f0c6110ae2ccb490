// The photo picker and the camera. Both give a picture of the demo church.
import { randomUUID } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Any, Subject } from '@/phones/types';
import { toPath, toUri } from './paths';
import { createPermission } from './permissions';
import { readJpeg } from './readJpeg';
import { createShared } from './sharedObjects';
import { visitScreen } from './systemScreens';

/**
 * Plays the picker, the camera and the photo library. A pick or a shot copies a stored picture
 * into the app's cache and answers with an asset that describes the copy. Saving goes the other
 * way: the app hands over a file's address, and its path is noted for the test controls to read.
 * Using the camera and saving depend on the owner's permission, while the picker asks for none.
 */
declare module '@/phones/types' {
  interface Controls {
    /** The names of the photos that the app has saved. */
    readPhotos(): string[];
  }
}

const library = join(__dirname, '../../server/pictures/lighthouse');
const pictures = { library: 'harbour-summer-evening', camera: 'nora-comeau' };

export const photos: Subject = phone => {
  const { folder, classes } = phone;
  // The scanner uses the same name, so one answer from the owner serves both.
  const camera = createPermission(phone, 'CAMERA');
  const saved: string[] = [];

  function take(source: keyof typeof pictures): object {
    const bytes = readFileSync(join(library, pictures[source], 'nat.jpg'));
    const directory = join(folder, 'cache', 'ImagePicker');
    // A random name keeps an earlier pick's file from being overwritten.
    const file = join(directory, `${randomUUID()}.jpeg`);
    mkdirSync(directory, { recursive: true });
    writeFileSync(file, bytes);
    const asset = { ...readJpeg(bytes), uri: toUri(file), type: 'image', mimeType: 'image/jpeg' };
    return { canceled: false, assets: [{ ...asset, fileSize: bytes.length, assetId: null }] };
  }

  class Asset extends classes.SharedObject {
    #uri: string;
    constructor(uri: string) {
      super();
      this.#uri = uri;
    }
    get id() {
      return this.#uri;
    }
    static async create(uri: string) {
      // The constant `saving` is declared below this class. That works because create runs when
      // the app calls it, after the subject has been set up.
      if (!saving.isGranted()) throw new Error('The app may not save photos');
      saved.push(toPath(uri));
      // Goes through the class that the runtime has registered, so that the app gets an object of
      // the class it knows.
      return createShared(phone, 'ExpoMediaLibraryNext', 'Asset', uri);
    }
  }

  const saving = createPermission(phone, 'READ_MEDIA_IMAGES');
  return {
    controls: { readPhotos: () => saved },
    expo: {
      ExponentImagePicker: {
        getCameraPermissionsAsync: async () => camera.get(),
        requestCameraPermissionsAsync: async () => camera.ask(),
        launchImageLibraryAsync: () => visitScreen(phone, 'the photo picker', () => take('library')),
        async launchCameraAsync(_options: Any) {
          // Checked before the camera opens, so a refusal rejects the promise and no picture is
          // written.
          if (!camera.isGranted()) throw new Error('Missing camera or camera roll permission.');
          return visitScreen(phone, 'the camera', () => take('camera'));
        },
      },
      ExpoMediaLibraryNext: {
        getPermissionsAsync: async () => saving.get(),
        requestPermissionsAsync: async () => saving.ask(),
        Asset,
      },
    },
  };
};
