// Asks somebody for their e-mail address, where something can't be done without one.
import * as z from 'zod/mini';
import { Color } from '@/hmt/core/host/colors';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { Button } from '@/hmt/kit/buttons/Button';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { updateIndividualContactInfo } from '@/hmt/kit/forms/contactInfo/contactInfo';
import { ProfileField } from '@/hmt/kit/forms/contactInfo/profileFields';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { Form } from '@/lib/forms/Form';
import { useForm } from '@/lib/forms/hooks';
import { getEmailValidator } from './getEmailValidator';

interface Props extends OpenedModalProps {
  title?: string;
  /** Says what the address is needed for. */
  message?: string;
  /** Called once the address is saved. */
  onSave?: () => void;
  /** Called if the user doesn't want to give one. */
  onCancel?: () => void;
}

const initialValues = { [ProfileField.Email]: '' };
const validationSchema = z.object({ [ProfileField.Email]: getEmailValidator() });

export function UpdateEmailModal({
  isVisible,
  onClose,
  title = 'Add An Email',
  message = '',
  onSave,
  onCancel,
}: Props) {
  const userId = useCurrentUserId();
  const [save, isSaving] = useSubmit(useBoundAction(updateIndividualContactInfo), {
    errorText: null,
    onSuccess() {
      onClose();
      onSave?.();
    },
  });
  const cancel = () => {
    onClose();
    onCancel?.();
  };
  const notNow = useModalAction(
    { text: 'not now', color: Color.secondaryText, disabled: isSaving, onPress: cancel },
    [isSaving, onClose, onCancel],
  );
  return (
    <Modal
      allowNotifications
      disableDismiss
      isVisible={isVisible}
      onClose={onClose}
      secondaryAction={notNow}
      title={title}
      variant="popup"
    >
      <Box alignItems="center" paddingHorizontal="lg">
        <Box backgroundColor={Color.primaryBackground} center circularDiameter={88} marginBottom="lg">
          <IconButton diameter={40} name="EmailFilled" />
        </Box>
        <KitText accessibilityRole="header" align="center" type="text6">
          {title}
        </KitText>
        <KitText align="center" color={Color.secondaryText} marginTop="sm" type="text9">
          {message}
        </KitText>
      </Box>
      <Form
        initialValues={initialValues}
        onSubmit={({ email }) => (userId ? save(userId, { email: email.trim() }) : undefined)}
        validationSchema={validationSchema}
      >
        <EmailField />
      </Form>
    </Modal>
  );
}

function EmailField() {
  const { dirty, isValid, isSubmitting, submitForm } = useForm();
  return (
    <Box padding="lg" style={{ gap: 16 }}>
      <FormTextInput
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        hideCloseButton
        keyboardType="email-address"
        label="Email Address"
        name={ProfileField.Email}
        onSubmitEditing={() => void submitForm()}
        placeholder="Add an email..."
        returnKeyLabel="Save"
        returnKeyType="done"
        variant="box"
      />
      <Button
        disabled={!dirty || !isValid}
        fullWidth
        isPending={isSubmitting}
        onPress={() => void submitForm()}
        size="sm"
        text="save"
      />
    </Box>
  );
}
