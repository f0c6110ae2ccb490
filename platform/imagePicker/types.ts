export type ImageSource = 'camera' | 'library';

export interface PickOptions {
  /** The camera that opens first; the back one by default. */
  camera?: 'front' | 'back';
  /** Also keeps a photo that was taken in the camera roll. */
  saveToCameraRoll?: boolean;
}

/** What `pick` rejects with after a refusal. It is no `Error`, so that it is never reported as a crash. */
export const permissionRefusal = 'permissions not granted';

/** Resolves with the URI of a local image file, or with undefined when the user cancels. */
export type PickImage = (source: ImageSource, options?: PickOptions) => Promise<string | undefined>;
