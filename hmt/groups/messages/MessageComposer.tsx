// The input of messages and comments: a text that grows, photos, and the button that sends both.
import { useEffect, useState } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { appConfigSelectors } from '@/hmt/core/store/appConfig';
import { useModuleStore } from '@/hmt/core/store/context';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { MAY_BE_SENT, useDiscardQuestion } from '@/hmt/kit/navigation/useDiscardQuestion';
import { useImagePickerActionSheet } from '@/hmt/kit/photos/imagePicker';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { type ComposedImage, useImageUploadState } from './imageUploads';
import { MessageImageStrip } from './MessageImageStrip';
import { TOAST_OFFSET } from './messageThunks';

/** Null if the user has changed their mind. */
export type SendOutcome = { error?: unknown } | null;

export interface MessageComposerProps {
  /** For a failure without a reason from the server. */
  errorText: string;
  /** Before a text or a photo is lost. */
  discardQuestion: { title: string; message: string };
  /** Whether something beside the composer would be lost, too. */
  isFormChanged?: boolean;
  initialBody?: string;
  initialImages?: readonly ComposedImage[];
  /** What is sent replaces a message that is there already. */
  isEdit?: boolean;
  isSendDisabled?: boolean;
  /** Nothing can be sent any more. The composer leaves, unless it holds something that the user would lose. */
  isClosed?: boolean;
  /** Gets the text and the ids of the photos. */
  onSend(text: string, attachmentIds: number[]): Promise<SendOutcome>;
  /** Gets the text if it would be lost because the module has no tokens any more, and so no screens. */
  onSignedOut?: (text: string) => void;
  placeholder?: string;
  /** The minimum height of the text. */
  minHeight?: number;
  testID?: string;
}

export function MessageComposer({
  errorText,
  discardQuestion,
  isFormChanged = false,
  initialBody = '',
  initialImages,
  isEdit = false,
  isSendDisabled = false,
  isClosed = false,
  onSend,
  onSignedOut,
  placeholder,
  minHeight,
  testID = '',
}: MessageComposerProps) {
  const [text, setText] = useState(initialBody);
  const { images, onImageAdded, onImageRemoved, resetImages } = useImageUploadState(initialImages);
  const { openActionSheet, cameraSettingsModal, cameraRollSettingsModal } = useImagePickerActionSheet({
    title: 'Add A Photo',
    onPhotoChange: onImageAdded,
  });
  const hasData = text.trim() !== '' || images.length > 0;

  const attachmentIds = images.flatMap(({ docId }) => docId ?? []);
  const areAllUploaded = attachmentIds.length === images.length;
  const [send, isSending] = useSubmit(() => onSend(text, attachmentIds), {
    errorText,
    // An edit can be sent again.
    unansweredText: isEdit ? undefined : MAY_BE_SENT,
    bottomOffset: TOAST_OFFSET,
    onSuccess(outcome) {
      if (!outcome) return;
      // Whoever writes on while the message is sent keeps the rest.
      setText(current => (current.startsWith(text) ? current.slice(text.length).trimStart() : current));
      resetImages();
    },
  });

  useDiscardQuestion(
    () => isFormChanged || hasData,
    { ...discardQuestion, unansweredText: MAY_BE_SENT },
    isSending,
  );

  const store = useModuleStore();
  const keepText = useStableCallback(() => {
    if (text && !appConfigSelectors.getKey('tokens')(store.getState()).accessToken) onSignedOut?.(text);
  });
  useEffect(() => keepText, [keepText]);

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
  const sendButton = isSending ? (
    <LoadingIndicator color={Color.primary} variant="inline" />
  ) : (
    <IconButton
      accessibilityLabel={isEdit ? 'Save' : 'Send'}
      disabled={isSendDisabled || !areAllUploaded || !hasData}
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
