// The input of messages and comments: a text that grows, photos, and the button that sends both.
import { type Ref, useImperativeHandle } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { useKeepChanges } from '@/hmt/kit/navigation/useDiscardQuestion';
import { useImagePickerActionSheet } from '@/hmt/kit/photos/imagePicker';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { useSyncedState } from '@/lib/hooks/useSyncedState';
import { type ComposedImage, useImageUploadState } from './imageUploads';
import { MessageImageStrip } from './MessageImageStrip';
import { TOAST_OFFSET } from './messageThunks';

export interface MessageComposerHandle {
  /** Whether there is a text or a photo. */
  hasData(): boolean;
}

/** Null if the user has changed their mind. */
export type SendOutcome = { error?: unknown } | null;

export interface MessageComposerProps {
  /** For a failure without a reason from the server. */
  errorText?: string;
  initialBody?: string;
  initialImages?: readonly ComposedImage[];
  /** What is sent replaces a message that is there already. */
  isEdit?: boolean;
  isSendDisabled?: boolean;
  /** Nothing can be sent any more. The composer leaves, unless it holds something that the user would lose. */
  isClosed?: boolean;
  /** Gets the text and the ids of the photos. */
  onSend(text: string, attachmentIds: number[]): Promise<SendOutcome>;
  placeholder?: string;
  /** The minimum height of the text. */
  minHeight?: number;
  testID?: string;
  ref?: Ref<MessageComposerHandle>;
}

export function MessageComposer({
  errorText,
  initialBody = '',
  initialImages,
  isEdit = false,
  isSendDisabled = false,
  isClosed = false,
  onSend,
  placeholder,
  minHeight,
  testID = '',
  ref,
}: MessageComposerProps) {
  const [text, setText] = useSyncedState(initialBody);
  const { images, onImageAdded, onImageRemoved, resetImages } = useImageUploadState(initialImages);
  const { openActionSheet, cameraSettingsModal, cameraRollSettingsModal } = useImagePickerActionSheet({
    title: 'Add A Photo',
    onPhotoChange: onImageAdded,
  });
  const hasData = text.trim() !== '' || images.length > 0;
  useImperativeHandle(ref, () => ({ hasData: () => hasData }), [hasData]);
  useKeepChanges(() => hasData);

  const attachmentIds = images.flatMap(({ docId }) => docId ?? []);
  const areAllUploaded = attachmentIds.length === images.length;
  const [send, isSending] = useSubmit(() => onSend(text, attachmentIds), {
    errorText,
    bottomOffset: TOAST_OFFSET,
    onSuccess(outcome) {
      if (!outcome) return;
      // Whoever writes on while the message is sent keeps the rest.
      setText(current => (current.startsWith(text) ? current.slice(text.length).trimStart() : current));
      resetImages();
    },
  });

  if (isClosed && !hasData) return null;

  const photoButton = (
    <IconButton
      accessibilityLabel="Add a photo"
      disabled={isSending}
      fill={Color.primary}
      name="CameraFilled"
      onPress={openActionSheet}
    />
  );
  const sendButton = (
    <IconButton
      accessibilityLabel={isEdit ? 'Save' : 'Send'}
      disabled={isSendDisabled || isSending || !areAllUploaded || !hasData}
      fill={Color.primary}
      name={isEdit ? 'CheckCircleFilled' : 'Send'}
      onPress={() => void send()}
      testID={`${testID}Send`}
    />
  );
  return (
    <Box backgroundColor={Color.cardBackground}>
      <MessageImageStrip images={images} onRemove={onImageRemoved} onRetry={onImageAdded} />
      <TextField
        hideCloseButton
        leftContent={photoButton}
        minHeight={minHeight}
        multiline
        onChangeText={setText}
        placeholder={placeholder}
        rightContent={sendButton}
        testID={`${testID}Body`}
        value={text}
        variant="borderTop"
      />
      {cameraSettingsModal.render()}
      {cameraRollSettingsModal.render()}
    </Box>
  );
}
