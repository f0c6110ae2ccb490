// Invites somebody without a picture to add one. It is asked once.
import { useEffect } from 'react';
import { checkinAnalytics } from '@/hmt/core/analytics';
import type { ApiResult } from '@/hmt/core/api/types';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Feature } from '@/hmt/core/apiTypes/organization';
import { useHasFeature } from '@/hmt/core/auth/organization';
import { Color } from '@/hmt/core/host/colors';
import { useCurrentUser, useCurrentUserId } from '@/hmt/core/records/currentUser';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { flagsActions, flagsSelectors } from '@/hmt/core/store/smallSlices';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { useImagePickerActionSheet } from '@/hmt/kit/photos/imagePicker';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { MultipartForm } from '@/platform/http/multipart';

const FLAG = 'hasPromptedForCheckinPhoto';

function useIsDue(): boolean {
  const user = useCurrentUser();
  const isOffered = useHasFeature(Feature.wendrelProfileImageSync);
  const wasPrompted = useModuleSelector(flagsSelectors.isSelected(FLAG));
  return isOffered && !wasPrompted && !user?.images?.thumbnail && checkEntityAction(user, 'canEditProfile');
}

/** Takes the URI of a local JPEG, if there is one to send. */
const uploadPhoto =
  (individualId: number, imageUri?: string): ModuleThunk<Promise<Pick<ApiResult, 'error'>>> =>
  async dispatch => {
    if (!imageUri) return {};
    const data = new MultipartForm({ photo: { uri: imageUri, type: 'image/jpeg', name: 'photo.jpg' } });
    return dispatch(individualModule.updatePhoto.execute, { id: individualId, data });
  };

/** Opens itself when it is due. */
export function CheckinPhotoPrompt({ isVisible, onOpen, onClose }: OpenedModalProps) {
  const dispatch = useModuleDispatch();
  const userId = useCurrentUserId();
  const isDue = useIsDue();
  const open = useStableCallback(() => onOpen?.());
  useEffect(() => {
    if (!isDue) return;
    checkinAnalytics.sendEvent('AddPhotoPrompted');
    open();
  }, [isDue, open]);

  const close = useStableCallback(() => {
    onClose();
    // Somebody who skips while the picker opens closes the prompt twice.
    dispatch(flagsActions.set(FLAG, true));
  });
  const [upload] = useSubmit(useBoundAction(uploadPhoto), {
    errorText: "Your photo couldn't be uploaded. You can add it in your profile.",
  });
  const { openActionSheet, cameraSettingsModal, cameraRollSettingsModal } = useImagePickerActionSheet({
    title: 'Select Profile Picture',
    onPhotoChange(uri) {
      close();
      void upload(userId, uri);
    },
  });
  const add = useModalAction(
    {
      text: 'add photo',
      color: Color.primary,
      onPress() {
        checkinAnalytics.sendEvent('PhotoAdded');
        openActionSheet();
      },
    },
    [openActionSheet],
  );
  const skip = useModalAction(
    {
      text: 'skip',
      color: Color.primaryText,
      onPress() {
        checkinAnalytics.sendEvent('PhotoSkipped');
        close();
      },
    },
    [close],
  );
  return (
    <Modal
      allowNotifications
      isVisible={isVisible}
      onClose={close}
      primaryAction={add}
      secondaryAction={skip}
      title="Add A Photo"
      variant="popup"
    >
      <Box alignItems="center" paddingBottom="lg" paddingHorizontal="lg">
        <Box backgroundColor={Color.white} center circularDiameter={90} elevation={3} marginBottom="lg">
          <IconButton diameter={88} fill={Color.primary} name="PersonFilled" />
        </Box>
        <KitText accessibilityRole="header" align="center" marginBottom="sm" type="text6">
          Add A Photo
        </KitText>
        <KitText align="center" color={Color.secondaryText} type="text9">
          Help us improve our security by adding a photo of yourself to your profile. This will be helpful
          when picking up a child or checking in to an event.
        </KitText>
      </Box>
      {cameraSettingsModal.render()}
      {cameraRollSettingsModal.render()}
    </Modal>
  );
}
