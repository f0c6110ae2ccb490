import { ActionSheetButton, type ActionSheetButtonProps } from './ActionSheetButton';
import { type PhotoHandlers, useImagePicker } from './imagePicker';

type Props = Omit<ActionSheetButtonProps, 'items'> & PhotoHandlers;

/** A press on its children offers to take, choose or remove a photo. */
export function ImagePickerActionSheet({ onPhotoChange, onRemovePhoto, ...button }: Props) {
  const { actionSheetItems, cameraRollSettingsModal, cameraSettingsModal } = useImagePicker(
    onPhotoChange,
    onRemovePhoto,
  );
  return (
    <>
      <ActionSheetButton {...button} items={actionSheetItems} />
      {cameraRollSettingsModal.render()}
      {cameraSettingsModal.render()}
    </>
  );
}
