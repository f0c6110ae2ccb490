/*
 * Lets a photo be picked from an action sheet, once from a plain page and once from inside a
 * modal. In both, the picked address goes into local state and from there to a fixed-size preview.
 * The plain page can also pretend that the phone refuses the camera, by swapping the functions of
 * the shared permissions object for as long as a knob is on.
 */
import { useEffect, useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { boolean } from '@/catalogue/engine/knobs';
import { useTheme } from '@/hmt/core/host/theme';
import { Button } from '@/hmt/kit/buttons/Button';
import { Modal } from '@/hmt/kit/modal/Modal';
import { useModalState } from '@/hmt/kit/modal/useModalState';
import { ImagePickerActionSheet } from '@/hmt/kit/photos/ImagePickerActionSheet';
import { useImagePickerActionSheet } from '@/hmt/kit/photos/imagePicker';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitIcon } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { systemPermissions } from '@/platform/permissions';
import type { PermissionKind, SystemPermissions } from '@/platform/permissions/types';
import { CachedPicture } from '@/platform/ui/picture';
import { moduleStories } from './moduleStories';

const logQuestion = action('The phone asks for the camera, and gets a no');

/** As on a phone, the first attempt asks, and later ones don't. */
function useRefusedCamera(isRefused: boolean) {
  useEffect(() => {
    if (!isRefused) return;
    // The real functions must be taken before they are overwritten below, or the cleanup would
    // have nothing to put back.
    const { get, ask } = systemPermissions;
    // Lives inside the effect, so turning the knob off and on again brings back the first attempt.
    let canAskAgain = true;
    // For the camera, get answers not granted with canAskAgain true until ask has run once; from
    // then on both answer with canAskAgain false. Other kinds are granted.
    const answer = (kind: PermissionKind) => ({ granted: kind !== 'camera', canAskAgain });
    const refusing: SystemPermissions = {
      get: async kind => answer(kind),
      async ask(kind) {
        logQuestion();
        canAskAgain = false;
        return answer(kind);
      },
    };
    // Changes the shared object in place, so code that already imported it gets the refusal too.
    Object.assign(systemPermissions, refusing);
    return () => void Object.assign(systemPermissions, { get, ask });
  }, [isRefused]);
}

const SIDE = 200;

/**
 * An empty address means no photo. The placeholder has the same size as the picture, so the layout
 * keeps its place when one is picked.
 */
function Photo({ uri }: { uri: string }) {
  const { colors } = useTheme();
  return uri ? (
    <CachedPicture accessibilityLabel="Photo" source={{ uri }} style={{ width: SIDE, height: SIDE }} />
  ) : (
    <Box backgroundColor="cardBackground" border center height={SIDE} width={SIDE}>
      <KitIcon fill={colors.secondaryText} height={40} name="CameraFilled" width={40} />
    </Box>
  );
}

/**
 * The remove handler is passed only while there is a photo, and it goes back to the empty address.
 */
function Banner() {
  const [uri, setUri] = useState('');
  useRefusedCamera(boolean('Camera refused', false));
  return (
    <Box alignItems="center" paddingTop="lg" style={{ gap: 16 }}>
      <Photo uri={uri} />
      <ImagePickerActionSheet
        activeType="opacity"
        onPhotoChange={setUri}
        onRemovePhoto={uri ? () => setUri('') : undefined}
        title="Event Image Upload"
      >
        <KitText color="primary">{uri ? 'Change photo' : 'Add photo'}</KitText>
      </ImagePickerActionSheet>
    </Box>
  );
}

function PhotoModal() {
  const [uri, setUri] = useState('');
  const modal = useModalState();
  // The hook returns the two settings modals without showing them, so this component has to render
  // them itself, here among the modal's children.
  const { openActionSheet, cameraSettingsModal, cameraRollSettingsModal } = useImagePickerActionSheet({
    title: 'Select Profile Picture',
    onPhotoChange: setUri,
  });
  return (
    <Box padding>
      <Button onPress={modal.onOpen} text="Open" />
      <Modal
        isVisible={modal.isVisible}
        onClose={modal.onClose}
        primaryAction={{ text: 'add photo', onPress: openActionSheet }}
        title="Your picture"
      >
        <Box alignItems="center" paddingVertical="lg">
          <Photo uri={uri} />
        </Box>
        {cameraSettingsModal.render()}
        {cameraRollSettingsModal.render()}
      </Modal>
    </Box>
  );
}

export const photoStories = moduleStories('Church management|Photo', { Banner, 'In a modal': PhotoModal });
