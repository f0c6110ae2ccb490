// Lets the user take or choose a picture, and crop it.
import { IMAGE_PICKER_OUTCOMES } from '@/app/profile/imagePickerOutcomes';
import { actionSheet, alert } from '@/platform/alert';
import { DeviceUtil } from '@/platform/device';
import { pick } from '@/platform/imagePicker';
import { type ImageSource, permissionRefusal } from '@/platform/imagePicker/types';
import { links } from '@/platform/links';
import { crop } from '@/platform/ui/cropper';
import { type CropOptions, cropCancelledCode } from '@/platform/ui/cropper/types';
import { coverWhile } from '@/platform/ui/overlay';

interface PickerOptions {
  title: string;
  tintColor?: string;
}

/**
 * `path` is declared in both cases, so a caller can destructure it and test it alone, without
 * looking at `outcome`.
 */
type Outcome =
  | { outcome: typeof IMAGE_PICKER_OUTCOMES.FINISHED; path: string }
  | { outcome: typeof IMAGE_PICKER_OUTCOMES.ABANDONED; path?: undefined };

const abandoned = { outcome: IMAGE_PICKER_OUTCOMES.ABANDONED };

export const pickImageAndCrop = (picker: PickerOptions, cropper: CropOptions): Promise<Outcome> =>
  coverWhile(() => pickAndCrop(picker, cropper));

async function pickAndCrop(picker: PickerOptions, cropper: CropOptions): Promise<Outcome> {
  const uri = await openImagePicker(picker);
  // No URI means that the user left the sheet or the picker without a picture, so the cropper
  // never opens.
  if (!uri) return abandoned;
  try {
    return { outcome: IMAGE_PICKER_OUTCOMES.FINISHED, path: await crop(uri, cropper) };
  } catch (error) {
    // A cancelled crop arrives as a rejection and is told by its code. `Object()` makes the read
    // work even if null or undefined was thrown. Other errors go on to the caller.
    if (Object(error).code === cropCancelledCode) return abandoned;
    throw error;
  }
}

async function openImagePicker(options: PickerOptions): Promise<string | undefined> {
  const source = await askForSource(options);
  try {
    // Without a source the picker is not opened. The `await` has to stay inside the `try`, or a
    // rejection would skip the `catch`.
    return source && (await pick(source, { camera: 'front', saveToCameraRoll: true }));
  } catch (error) {
    // The refusal is one shared value, compared by identity. It is thrown again after the prompt,
    // since the saga chooses its message by the same comparison.
    if (error === permissionRefusal && DeviceUtil.os === 'android') offerSettings();
    throw error;
  }
}

/**
 * The sheet answers with an index into this list, and its cancel button is the last row. Cancel
 * must therefore stay last, without a source.
 */
const sources: [label: string, source?: ImageSource][] = [
  ['Take Photo', 'camera'],
  ['Choose from Library', 'library'],
  ['Cancel'],
];

const askForSource = (options: PickerOptions) =>
  new Promise<ImageSource | undefined>(resolve =>
    actionSheet(
      { ...options, options: sources.map(([label]) => label), cancelButtonIndex: sources.length - 1 },
      index => resolve(index === undefined ? undefined : sources[index]?.[1]),
    ),
  );

const offerSettings = () =>
  alert('Permission required', 'Please allow "Camera" & "Storage" permission in your settings.', [
    { text: 'Close', style: 'cancel' },
    {
      text: 'Go to settings',
      onPress: () => links.openAppSettings().catch(error => console.warn('The settings did not open', error)),
    },
  ]);
