// Lets the user take or choose a photo, and crop it to a square.
import { useEffect, useRef } from 'react';
import { useErrorNotification } from '@/hmt/core/store/notification';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { pick } from '@/platform/imagePicker';
import { type ImageSource, permissionRefusal } from '@/platform/imagePicker/types';
import { crop } from '@/platform/ui/cropper';
import { cropCancelledCode } from '@/platform/ui/cropper/types';
import { coverWhile } from '@/platform/ui/overlay';
import { useAppSettingsModal } from './AppSettingsModal';
import { useActionSheetItems, useOpenActionSheet } from './actionSheet';

export interface PhotoHandlers {
  /** Gets the URI of a local image file. */
  onPhotoChange(uri: string): void;
  onRemovePhoto?: () => void;
}

const square = { width: 1024, height: 1024, quality: 0.8 };

/** The caller renders the two modals. */
export function useImagePicker(
  onPhotoChange: PhotoHandlers['onPhotoChange'],
  onRemovePhoto?: PhotoHandlers['onRemovePhoto'],
) {
  const showError = useErrorNotification();
  const cameraRollSettingsModal = useAppSettingsModal(
    'cameraRoll',
    'Allow Camera Roll Access',
    'To choose a photo, allow access to the camera roll',
  );
  const cameraSettingsModal = useAppSettingsModal(
    'camera',
    'Allow Camera Access',
    'To take a photo, allow access to the camera',
  );
  // The cropper would stay above the next screen.
  const visit = useRef<AbortController>(undefined);
  useEffect(() => {
    const controller = new AbortController();
    visit.current = controller;
    return () => controller.abort();
  }, []);

  async function getPhoto(source: ImageSource): Promise<string | undefined> {
    const signal = visit.current?.signal;
    try {
      if (!(await cameraRollSettingsModal.checkPermission())) return undefined;
      if (source === 'camera' && !(await cameraSettingsModal.checkPermission())) return undefined;
      const uri = await pick(source);
      return uri && (await crop(uri, { ...square, signal }));
    } catch (error) {
      const isCancelled = error === permissionRefusal || Object(error).code === cropCancelledCode;
      if (!isCancelled) showError('The photo could not be opened.');
      return undefined;
    }
  }

  const choosePhoto = useStableCallback(async (source: ImageSource) => {
    const uri = await coverWhile(() => getPhoto(source));
    if (uri) onPhotoChange(uri);
  });

  const actionSheetItems = useActionSheetItems(
    () => [
      { text: 'Take Photo...', onPress: () => choosePhoto('camera') },
      { text: 'Choose from library...', onPress: () => choosePhoto('library') },
      ...(onRemovePhoto ? [{ text: 'Remove Photo', onPress: onRemovePhoto, isDestructive: true }] : []),
    ],
    [choosePhoto, onRemovePhoto],
  );
  return { cameraRollSettingsModal, cameraSettingsModal, actionSheetItems };
}

/** For callers with a control of their own. They render the two modals. */
export function useImagePickerActionSheet({
  title,
  onPhotoChange,
  onRemovePhoto,
}: PhotoHandlers & { title?: string }) {
  const { actionSheetItems, ...modals } = useImagePicker(onPhotoChange, onRemovePhoto);
  return { ...modals, openActionSheet: useOpenActionSheet({ items: actionSheetItems, title }) };
}
